import { screenMetrics } from '../utils/screenMetrics';
import { isIOS } from './platform';

/** In a wide window the app keeps a phone's width. */
const width = Math.min(globalThis.innerWidth || 375, 430);
const height = globalThis.innerHeight || 812;

export const screen = screenMetrics({
  isIOS,
  width,
  height,
  pixelRatio: globalThis.devicePixelRatio || 3,
  fontScale: 1,
  insets: { top: isIOS ? 44 : 32, bottom: 34 },
});

export const { deviceWidth, deviceHeight, StatusBarHeight, NavigationBarHeight, BottomSafeMargin, px2DP } = screen;
