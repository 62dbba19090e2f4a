import SvgChartView, { SVGRenderer } from '@wuba/react-native-echarts/svgChart';
import type { ComponentType, Ref } from 'react';

export { SVGRenderer };

/** Draws a chart with the phone's own SVG views. */
export const SvgChart: ComponentType<{ ref: Ref<any> }> = SvgChartView;
