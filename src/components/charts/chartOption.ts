/*
 * Translates a chart's description into the option object of the chart library. `chartOption`
 * first settles the layout from the flags of the description, then builds the axes, the tooltip,
 * the zoom and the series. With bands and no second line, the value axis gets fixed ends from
 * `nearValues`; otherwise the library chooses them. Signs and a second line are added as further
 * series after the main one.
 */
import type { EChartsOption, LineSeriesOption } from 'echarts';
import { color as colorTool } from 'echarts/core';
import type { Theme } from '../../store/hooks';
import type { ChartSpec } from './chartSpec';

/**
 * Space above the plot in pixels. Values on the axis or symbols over the points need more of it
 * than a plain chart.
 */
const TOP = 24;
const TOP_WITH_SCALE = 36;
const TOP_WITH_SIGNS = 40;

/**
 * The signature under which the library calls a tooltip's position function; only the pointer and
 * the sizes are used here.
 */
type Place = (
  point: [number, number],
  params: unknown,
  element: unknown,
  touched: unknown,
  size: { contentSize: [number, number]; viewSize: [number, number] },
) => [number, number];

/**
 * Ends an axis one step beyond the lowest and the highest value, but below 0 only for values that are. The steps are
 * round, and not so small that a steady value seems to swing.
 */
function nearValues(points: ChartSpec['points']) {
  // The default `[]` makes `flatMap` drop points without a value, which would otherwise turn both
  // ends into NaN.
  const values = points.flatMap(({ value = [] }) => value);
  const [low, high] = [Math.min(...values), Math.max(...values)];
  // Aims at about four steps over the spread, but counts the spread as at least a tenth of the
  // highest value. For 38 and 38 that is 3.8 / 4 = 0.95, which is rounded up to a step of 1. If
  // all values are 0, the size would be 0 and its logarithm infinite, so 1 is used.
  const size = Math.max(high - low, Math.abs(high) / 10) / 4 || 1;
  const power = 10 ** Math.floor(Math.log10(size));
  // Takes the first round step that is large enough. For 2 and 45 the size is 10.75 and the power
  // 10, so 1 × 10 is too small and the step becomes 20. The 10 ensures a match, as the size is
  // below ten times its power.
  const interval = power * [1, 2, 5, 10].find((step) => step * power >= size)!;
  // Rounding to 12 digits removes floating-point residue, such as 0.30000000000000004 for three
  // steps of 0.1.
  const tick = (steps: number) => Number((steps * interval).toPrecision(12));
  // Rounding up and then going back one step leaves room even if the lowest value lies on a tick:
  // 38 with step 1 gives 37, and 24.5 gives 24.
  const min = tick(Math.ceil(low / interval) - 1);
  return { interval, min: low < 0 ? min : Math.max(min, 0), max: tick(Math.floor(high / interval) + 1) };
}

/** A gradient's colors as "rgba()", since phones ignore the transparency of "#RRGGBBAA" there. */
export const gradientStops = (colors: [string, string]) =>
  colors.map((color, offset) => ({ offset, color: colorTool.stringify(colorTool.parse(color)!, 'rgba') }));

/** Converts a chart to the options of the chart library. */
export function chartOption(spec: ChartSpec, { colors, tones, isDark }: Theme) {
  // Without `zoomAbove` the limit is Infinity, so the chart is never zoomed.
  const { kind, color, points, scale, second, fill, signs, bands = [], zoomAbove = Infinity } = spec;
  const isZoomed = points.length > zoomAbove;
  // A scale or a second line decides the space before signs do, so signs combined with either get
  // 36, not 40.
  const top = scale || second ? TOP_WITH_SCALE : signs ? TOP_WITH_SIGNS : TOP;
  const plainLines = scale && !isDark ? colors.borderLight : tones.line;
  const linesOverBands = isDark ? colors.split : 'rgba(0,0,0,0.12)';
  const labels = { color: tones.second, fontSize: 11 };

  // The tip is beside the pointer, on the side with more room.
  const position: Place = ([x], _params, _element, _touched, { contentSize, viewSize }) => [
    x > viewSize[0] / 2 ? x - contentSize[0] - 12 : x + 12,
    scale || second ? top + 4 : 4,
  ];

  // The base of every value axis here. The two axes of a chart with a second line extend it
  // through `named`, and a chart with bands adds its fixed ends to it.
  const valueAxis = {
    type: 'value',
    splitNumber: 4,
    axisLabel: { show: Boolean(scale || second), ...labels },
    axisLine: { show: false },
    axisTick: { show: false },
    splitLine: {
      show: !signs,
      lineStyle: { color: bands.length ? linesOverBands : plainLines, type: scale ? 'dashed' : 'solid' },
    },
    // Draws the axis above the bands.
    z: 2,
  } as const;
  const named = (name: string | undefined, align: 'left' | 'right') => ({
    ...valueAxis,
    // Lets the axis start above 0, since voltages are far from it.
    scale: true,
    name,
    nameTextStyle: { ...labels, align },
  });

  // Shared by lines and bars. Points without a value keep their place in the data, so positions
  // still match the labels and the tips. The `z` of 3 draws the series over the axis at 2.
  const series = { data: points.map(({ value }) => value), emphasis: { disabled: true }, z: 3 };
  // `satisfies` checks the object but keeps its exact type, so `fadeSides` can calculate with
  // `grid` and test `dataZoom` for undefined.
  return {
    animation: !isZoomed && !signs,
    grid: { left: scale || second ? 32 : 0, right: second ? 32 : 0, top, bottom: 28, containLabel: false },
    xAxis: {
      type: 'category',
      boundaryGap: !second,
      data: points.map(({ label }) => label),
      axisLabel: labels,
      axisLine: { lineStyle: { color: colors.split } },
      axisTick: {
        show: !scale && !second,
        alignWithLabel: true,
        length: 3,
        lineStyle: { color: colors.split },
      },
    },
    yAxis: second
      ? [
          named(spec.scaleName, 'left'),
          { ...named(second.scaleName, 'right'), scale: false, alignTicks: true, splitLine: { show: false } },
        ]
      : bands.length
        ? { ...valueAxis, ...nearValues(points) }
        : valueAxis,
    tooltip: {
      trigger: 'axis',
      renderMode: 'richText',
      // With the 'axis' trigger the library passes a list with an entry for each touched series.
      // The first entry is enough, since its index in the data is also the index in `points`.
      formatter: (touched) => points[(Array.isArray(touched) ? touched[0] : touched).dataIndex].tip,
      position: position as never,
      backgroundColor: tones.toast,
      borderColor: 'transparent',
      borderRadius: 8,
      padding: [6, 12],
      shadowBlur: 0,
      shadowOffsetX: 0,
      shadowOffsetY: 0,
      textStyle: { color: '#FFFFFF', fontSize: 12, lineHeight: 22 },
      axisPointer: spec.pointerBand
        ? { type: 'shadow' }
        : { type: 'line', lineStyle: { color: spec.pointerColor ?? '#038CFF', width: 1, type: 'solid' } },
    },
    dataZoom: isZoomed
      ? {
          type: 'inside',
          start: 0,
          end: spec.zoomTo ?? 60,
          zoomLock: true,
          zoomOnMouseWheel: false,
          // Lets a finger that moves the chart also scroll the page.
          preventDefaultMouseMove: false,
          filterMode: 'empty',
        }
      : undefined,
    series: [
      kind === 'line'
        ? {
            ...series,
            type: 'line',
            smooth: !spec.straight,
            // A single point makes no line, so it gets a dot.
            symbol: signs || points.length === 1 ? 'circle' : 'none',
            symbolSize: signs ? 10 : 8,
            itemStyle: signs ? { color, borderColor: colors.themeBg, borderWidth: 2 } : { color },
            lineStyle: { color, width: bands.length || signs ? 3 : second ? 1.5 : 2 },
            areaStyle: fill && {
              color: {
                type: 'linear',
                x: 0,
                y: 0,
                x2: 0,
                y2: 1,
                colorStops: gradientStops(fill),
              },
            },
            markArea: {
              silent: true,
              animation: false,
              data: bands.map(({ from, to, color }) => [
                { yAxis: from, itemStyle: { color, opacity: isDark ? 0.24 : 1 } },
                { yAxis: to },
              ]),
            },
          }
        : {
            ...series,
            type: 'bar',
            barWidth: '35%',
            itemStyle: { color, borderRadius: [4, 4, 0, 0] },
            label: { show: spec.valuesAbove, position: 'top', fontSize: 9, color: tones.second },
          },
      ...(signs ? [signSeries(points, signs)] : []),
      ...(second ? [secondSeries(second)] : []),
    ],
  } satisfies EChartsOption;
}

/** The symbols above the points, as a second line of which only the points are drawn. */
const signSeries = (
  points: ChartSpec['points'],
  signs: NonNullable<ChartSpec['signs']>,
): LineSeriesOption => ({
  type: 'line',
  data: points.map(({ value }, index) => ({
    value,
    symbol: signs[index] ? `path://${signs[index].path}` : 'none',
    itemStyle: { color: signs[index]?.color },
  })),
  symbolSize: 20,
  symbolKeepAspect: true,
  symbolOffset: [0, '-100%'],
  showAllSymbol: true,
  lineStyle: { width: 0 },
  emphasis: { disabled: true },
  silent: true,
  z: 4,
});

/**
 * Index 1 is the right axis, which exists only if `second` is given. The area's color is made by
 * appending an alpha of 20 in hex, about 13%, so `color` must be written as "#RRGGBB".
 */
const secondSeries = ({ color, values }: NonNullable<ChartSpec['second']>): LineSeriesOption => ({
  type: 'line',
  yAxisIndex: 1,
  data: values,
  smooth: true,
  symbol: values.length === 1 ? 'circle' : 'none',
  itemStyle: { color },
  lineStyle: { color, width: 1.5 },
  areaStyle: { color: `${color}20` },
  emphasis: { disabled: true },
  z: 3,
});
