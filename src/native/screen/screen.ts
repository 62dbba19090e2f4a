import { reloadAppAsync } from 'expo';
import { Dimensions, PixelRatio } from 'react-native';
import { screenMetrics } from '../../utils/screenMetrics';
import { isIOS } from '../platform';
import { firstBars } from './bars';

const { width, height } = Dimensions.get('window');

/** Read only once, because the app never turns to landscape. */
export const screen = screenMetrics({
  isIOS,
  width,
  height,
  pixelRatio: PixelRatio.get(),
  fontScale: PixelRatio.getFontScale(),
  insets: firstBars.get(),
});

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

/** The phone's, not the window's: another app beside this one, or turning the phone, doesn't change it. */
function uprightWidth() {
  const { width, height } = Dimensions.get('screen');
  return Math.min(width, height);
}

const widthAtStart = uprightWidth();

// On Android the program goes on when a foldable phone is closed or the display size is changed in the settings.
Dimensions.addEventListener('change', () => {
  if (Math.abs(uprightWidth() - widthAtStart) > 1) void reloadAppAsync();
});
