import { screenMetrics } from '../../utils/screenMetrics';
import { isIOS } from '../platform';

/** In a wide window the app keeps a phone's width. */
const width = Math.min(globalThis.innerWidth || 375, 430);
const height = globalThis.innerHeight || 812;

const metrics = screenMetrics({
  isIOS,
  width,
  height,
  pixelRatio: globalThis.devicePixelRatio || 3,
  fontScale: 1,
  insets: { top: 44, bottom: 34 },
});

/** Unless the address names a phone, whose screens can then be compared with real ones, the bars are an iPhone's. */
const isNamed = new URLSearchParams(globalThis.location?.search).has('phone');
export const screen = isNamed ? metrics : { ...metrics, NavigationBarHeight: 44 };

export const {
  deviceWidth,
  deviceHeight,
  isNarrow,
  isLow,
  airy,
  StatusBarHeight,
  NavigationBarHeight,
  BottomSafeMargin,
  px2DP,
} = screen;
