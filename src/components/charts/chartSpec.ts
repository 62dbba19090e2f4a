export interface ChartPoint {
  /** On the time axis. */
  label: string;
  value: number;
  /** What stands beside the touched point. */
  tip: string;
}

/** Everything that one chart differs in from another. */
export interface ChartSpec {
  kind: 'line' | 'bar';
  color: string;
  height: number;
  points: ChartPoint[];
  /** The value axis has its figures, and dashed lines. */
  scale?: boolean;
  /** Another line over the same points, in front. It has its own scale at the right, and that of the first stands at the left. */
  second?: { color: string; scaleName: string; values: number[] };
  /** Stands above the scale, where there are two. */
  scaleName?: string;
  /** Of the values: stands in the upper left corner. */
  unit?: string;
  /** Each bar's value stands above it. */
  valuesAbove?: boolean;
  /** From point to point without a curve. */
  straight?: boolean;
  /** Upper and lower colour below a line. */
  fill?: [string, string];
  /** Of the line through the touched point. */
  pointerColor?: string;
  /** The touched place is shaded instead. */
  pointerBand?: boolean;
  /** More points than this open on a part of them, which a finger moves along. */
  zoomAbove?: number;
  /** How large that is, in %: 60 unless told otherwise. */
  zoomTo?: number;
  /** Outlines that stand above the points of a line, which then has dots, and no lines across. */
  signs?: { path: string; color: string }[];
  /** Ranges of values, drawn behind the line. */
  bands?: { from?: number; to?: number; color: string }[];
}

/** Whatever is not a number is drawn at 0. */
export function chartPoint(
  { timeX = '', dateTime }: { timeX?: string; dateTime?: string },
  value: unknown,
  textOf: (value: number) => string,
): ChartPoint {
  const drawn = typeof value === 'number' && Number.isFinite(value) ? value : 0;
  return { label: timeX, value: drawn, tip: [dateTime, textOf(drawn)].filter(Boolean).join('\n') };
}
