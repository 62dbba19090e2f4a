/** A phone as the app sees it. Lengths are in points. */
export interface Model {
  isIOS: boolean;
  width: number;
  height: number;
  /** Pixels in a point. */
  scale: number;
  /** The heights of the system's bars. */
  insets: { top: number; bottom: number };
}

/** Small ones: what fits there fits everywhere. The browser version has bars of the same height. */
export const models = {
  android: { isIOS: false, width: 360, height: 800, scale: 3, insets: { top: 44, bottom: 34 } },
  ios: { isIOS: true, width: 320, height: 568, scale: 2, insets: { top: 44, bottom: 34 } },
} satisfies Record<string, Model>;
