export interface ChartPoint {
  /** Shown on the time axis. */
  label: string;
  /** Undefined leaves a gap in the line. */
  value?: number;
  /** Shown while the point is touched. */
  tip: string;
}

/** Describes a chart, independently of the chart library. */
export interface ChartSpec {
  kind: 'line' | 'bar';
  color: string;
  height: number;
  points: ChartPoint[];
  /** Shows figures on the value axis, and dashed lines. */
  scale?: boolean;
  /** Another line in front, with a scale of its own at the right. The first line's scale is then shown at the left. */
  second?: { color: string; scaleName: string; values: number[] };
  /** The name above the left scale, if there are two. */
  scaleName?: string;
  /** The unit of the values, shown in the upper left corner. */
  unit?: string;
  /** Shows each bar's value above the bar. */
  valuesAbove?: boolean;
  /** Draws straight lines instead of a curve. */
  straight?: boolean;
  /** The upper and lower color of the area below a line. */
  fill?: [string, string];
  /** The color of the line through the touched point. */
  pointerColor?: string;
  /** Shades the touched place instead of drawing a line through it. */
  pointerBand?: boolean;
  /** With more points than this, the chart opens zoomed in, and can be moved with a finger. */
  zoomAbove?: number;
  /** How much of the chart is visible then, in %. 60 by default. */
  zoomTo?: number;
  /** A symbol above each point of a line. The line then has dots, and the chart no horizontal lines. */
  signs?: { path: string; color: string }[];
  /** Ranges of values, drawn behind the line. */
  bands?: { from?: number; to?: number; color: string }[];
}

/** A point of a chart. A value that isn't a number is drawn as 0. */
export function chartPoint(
  { timeX = '', dateTime }: { timeX?: string; dateTime?: string },
  value: unknown,
  textOf: (value: number) => string,
): ChartPoint {
  const drawn = typeof value === 'number' && Number.isFinite(value) ? value : 0;
  return { label: timeX, value: drawn, tip: [dateTime, textOf(drawn)].filter(Boolean).join('\n') };
}
