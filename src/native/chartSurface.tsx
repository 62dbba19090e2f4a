/** Draws a chart with the phone's own SVG views. */
export { default as SvgChart, SVGRenderer } from '@wuba/react-native-echarts/svgChart';
