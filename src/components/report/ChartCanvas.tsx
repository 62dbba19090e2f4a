/*
 * Registers parts of echarts once, when the module loads, and then draws a spec as SVG at the
 * given width.
 */
import { BarChart, LineChart } from 'echarts/charts';
import {
  DataZoomInsideComponent,
  GridComponent,
  MarkAreaComponent,
  TooltipComponent,
} from 'echarts/components';
import * as echarts from 'echarts/core';
import { useEffect, useRef } from 'react';
import { SvgChart, SVGRenderer } from '../../native/chartSurface';
import { useTheme } from '../../store/hooks';
import { chartOption } from './chartOption';
import type { ChartSpec } from './chartSpec';

// The core build knows only what is registered, so a new kind of series or component in
// `chartOption` needs its entry here too.
echarts.use([
  SVGRenderer,
  LineChart,
  BarChart,
  GridComponent,
  TooltipComponent,
  DataZoomInsideComponent,
  MarkAreaComponent,
]);

/** Everything that needs the chart library: only `Chart` may load it. */
export default function ChartCanvas({ spec, width }: { spec: ChartSpec; width: number }) {
  const surface = useRef(null);
  const theme = useTheme();
  useEffect(() => {
    const chart = echarts.init(surface.current, null, { renderer: 'svg', width, height: spec.height });
    chart.setOption(chartOption(spec, theme));
    // A change of spec, width or theme builds a new chart on the same surface, so the old one has
    // to let go of it first.
    return () => chart.dispose();
  }, [spec, width, theme]);
  return <SvgChart ref={surface} />;
}
