export interface Phone {
  isIOS: boolean;
  width: number;
  height: number;
  /** Device pixels per point. */
  pixelRatio: number;
  fontScale: number;
  /** The heights of the system's bars; undefined on a phone that doesn't tell them. */
  insets?: { top: number; bottom: number };
}

/** Bars and margins. The phone's own safe areas count; the table of models only serves where there are none. */
export function screenMetrics({ isIOS, width, height, pixelRatio, fontScale, insets }: Phone) {
  const is = (w: number, h: number, ratio: number) =>
    isIOS && width === w && height === h && pixelRatio === ratio;
  const isIsland = is(393, 852, 3) || is(430, 932, 3);
  const isNewiPhone = isIsland || is(428, 926, 3) || is(390, 844, 3);
  const isIosFullScreen = isNewiPhone || is(414, 896, 2) || is(414, 896, 3) || is(375, 812, 3);

  const scale = Math.min(height / 667, width / 375);
  const isLow = height < 600;
  const halved = (points: number) => Math.round(points) / 2;
  return {
    deviceWidth: width,
    deviceHeight: height,
    /** Things side by side have to be smaller here. */
    isNarrow: width < 360,
    isLow,
    /** Shrinks a gap or a drawing on low screens. */
    airy: (points: number) => (isLow ? Math.round(points * 0.6) : points),
    isIsland,
    isNewiPhone,
    isIosFullScreen,
    StatusBarHeight: insets?.top ?? (isIsland ? 54 : isIosFullScreen ? 44 : isIOS ? 20 : 24),
    NavigationBarHeight: isIOS ? 44 : 56,
    BottomSafeMargin: insets?.bottom ?? (isIosFullScreen ? 34 : 0),
    TabbarHeight: isIOS ? 49 : 50,
    tabLabelFontSize: isIOS ? 11 : 12,
    /** Scales a length from a design that is 375 points wide. */
    px2DP: (points?: number) => ((points || 0) * width) / 375,
    scaleSize: (points: number) => halved(points * scale + 0.5),
    setSpText: (size: number) => halved(((size * scale + 0.5) * pixelRatio) / fontScale),
  };
}
