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
import { chartOption, gradientStops } from './chartOption';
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
    fadeSides(chart, option, spec, theme.colors.themeBg);
    return () => chart.dispose();
  }, [spec, width, theme, isStill]);
  return <SvgChart ref={surface} />;
}

const FADE = 48;

/** Fades the sides on which a chart that can be moved goes on. */
function fadeSides(
  chart: echarts.ECharts,
  { grid, dataZoom }: ReturnType<typeof chartOption>,
  { kind, points }: ChartSpec,
  background: string,
) {
  if (!dataZoom) return;
  const addShade = (x: number, from: 0 | 1) => {
    const shade = new echarts.graphic.Rect({
      silent: true,
      shape: { x, y: grid.top, width: FADE, height: chart.getHeight() - grid.top - grid.bottom },
      style: {
        fill: new echarts.graphic.LinearGradient(
          from,
          0,
          1 - from,
          0,
          gradientStops([`${background}00`, background]),
        ),
      },
      z: 3,
      // Over the line or the bars, but under the figures of the bars.
      z2: kind === 'line' ? 20 : 2,
    });
    chart.getZr().add(shade);
    return shade;
  };
  const left = addShade(grid.left, 1);
  const right = addShade(chart.getWidth() - grid.right - FADE, 0);
  const update = ({ start, end }: { start: number; end: number }) => {
    // The chart shows whole points.
    const hidden = (percent: number) => Math.round((percent / 100) * (points.length - 1)) > 0;
    left.attr('ignore', !hidden(start));
    right.attr('ignore', !hidden(100 - end));
  };
  update(dataZoom);
  chart.on('datazoom', (event) => update((event as { batch: (typeof dataZoom)[] }).batch[0]));
}
