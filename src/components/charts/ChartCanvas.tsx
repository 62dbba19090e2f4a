import * as echarts from 'echarts/core';
// Imported one by one, since the library's index files would add every kind of chart to the app.
import 'echarts/lib/chart/bar';
import 'echarts/lib/chart/line';
import 'echarts/lib/component/dataZoomInside';
import 'echarts/lib/component/gridSimple';
import 'echarts/lib/component/markArea';
import 'echarts/lib/component/tooltip';
import { useEffect, useRef } from 'react';
import { SvgChart, SVGRenderer } from '../../native/screen/chartSurface';
import { useReducedMotion } from '../../native/screen/motion';
import { useTheme } from '../../store/hooks';
import { chartOption } from './chartOption';
import type { ChartSpec } from './chartSpec';

echarts.use(SVGRenderer);

/** Contains all code that needs the chart library, so only `Chart` may import it, and lazily. */
export default function ChartCanvas({ spec, width }: { spec: ChartSpec; width: number }) {
  const surface = useRef(null);
  const theme = useTheme();
  const isStill = useReducedMotion();
  useEffect(() => {
    const chart = echarts.init(surface.current, null, { renderer: 'svg', width, height: spec.height });
    const option = chartOption(spec, theme);
    chart.setOption(isStill ? { ...option, animation: false } : option);
    return () => chart.dispose();
  }, [spec, width, theme, isStill]);
  return <SvgChart ref={surface} />;
}
