import { Dimensions, PixelRatio } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { screenMetrics } from '../../utils/screenMetrics';
import { isIOS } from '../platform';

const { width, height } = Dimensions.get('window');

/** Read only once, because the app never turns to landscape. */
export const screen = screenMetrics({
  isIOS,
  width,
  height,
  pixelRatio: PixelRatio.get(),
  fontScale: PixelRatio.getFontScale(),
  insets: initialWindowMetrics?.insets,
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
