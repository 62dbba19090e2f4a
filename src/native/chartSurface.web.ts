export { SvgChart, SVGRenderer } from '@wuba/react-native-echarts';
