import { initialWindowMetrics, type EdgeInsets } from 'react-native-safe-area-context';

/** Null on phones that know their bars only once something is drawn. Until then they tell no heights, or 0. */
export const metricsAtStart = initialWindowMetrics?.insets.top ? initialWindowMetrics : null;

let first: EdgeInsets | undefined;

/** The heights of the system's bars when the first screen was drawn: all screens are laid out for them. */
export const firstBars = {
  get: () => first,
  /** Only the first call sets them. */
  tell: (insets: EdgeInsets) => (first ??= insets),
};
