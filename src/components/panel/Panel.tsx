import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius } from '../../config/look';
import {
  airy,
  BottomSafeMargin,
  deviceHeight,
  NavigationBarHeight,
  StatusBarHeight,
} from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Header, type HeaderButton } from '../page/header';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { useStatusBar } from '../page/useStatusBar';
import type { PanelFrame } from './usePanel';

interface Props {
  panel: PanelFrame;
  /** A coloured page keeps its colour in both looks, and its header is white. */
  color?: string;
  /** Lighter than the page's own colour: its header, or all of it. */
  surface?: 'header' | 'page';
  /** What lies behind everything, such as a shade or hills. */
  backdrop?: ReactNode;
  /** Between sharing and settings; without the cloud there is neither. */
  buttons?: HeaderButton[];
  hideShare?: boolean;
  /** The panel has its own words for a device that is offline, and keeps its colours. */
  ownOffline?: boolean;
  /** The place of what the device says tells that nothing came: see `PanelAnswer`. */
  ownRetry?: boolean;
  children: ReactNode;
}

/** The page of a device: its name, sharing and settings above, its controls below. */
export function Panel({
  panel,
  color,
  surface,
  backdrop,
  buttons = [],
  hideShare,
  ownOffline,
  ownRetry,
  children,
}: Props) {
  const { colors, tones, isDark } = useTheme();
  const { navigate, push } = useNavigation();
  const { device, setDevice, title, setTitle, isTCP, retry } = panel;
  useStatusBar(isDark || color !== undefined ? 'light' : 'dark');

  const goToShare = () =>
    navigate('Setting_Share', {
      title: '设备分享',
      id: device?.deviceId,
      deviceData: device,
      shareData: device?.shareInfo,
      shareType: 1,
    });
  /** Pages that are opened from here say the new name, too. */
  const rename = (name: string) => {
    setTitle(name);
    setDevice((now) => now && { ...now, name, deviceName: name });
  };
  const goToSetting = () =>
    push('DeviceSetting', {
      deviceData: device,
      nameCallBack: rename,
      collectCallBack: (isCollect: boolean) => setDevice((now) => now && { ...now, isCollect }),
    });

  const isOffline = !ownOffline && device?.controllerStatus === 0;
  const background = surface === 'page' ? colors.themeBg : colors.themeBaseBg;
  return (
    <View style={[styles.page, { backgroundColor: color ?? background }]}>
      {backdrop}
      <Header
        transparent={surface !== 'header'}
        hiddenBorder
        tint={color && colors.white}
        backTitle={title}
        buttonArrays={
          isTCP
            ? []
            : [
                device?.shareInfo && !hideShare && { icon: 'share', label: '分享', onPress: goToShare },
                ...buttons,
                { icon: 'settings', label: '设置', onPress: goToSetting },
              ]
        }
      />
      {children}
      {isOffline && <View style={styles.grey} />}
      <View pointerEvents="box-none" style={[styles.notices, surface === 'header' && styles.below]}>
        {isOffline && (
          <Text kind="caption" color={color && colors.white}>
            设备离线
          </Text>
        )}
        {retry && !ownRetry && (
          <Touchable onPress={retry} style={surface === 'header' ? styles.retryAbove : styles.retry}>
            <Text kind="caption" color={color ? colors.white : tones.link}>
              状态获取失败，点击重试
            </Text>
          </Touchable>
        )}
      </View>
    </View>
  );
}

/** What the device shows: a reading or a drawing, above the controls. */
export function PanelStage({ children }: { children: ReactNode }) {
  return <View style={styles.stage}>{children}</View>;
}

/** The controls, within the thumb's reach. */
export function PanelSheet({ children }: { children: ReactNode }) {
  const { colors, tones } = useTheme();
  return <View style={[styles.sheet, { backgroundColor: colors.themeBg }, tones.raised]}>{children}</View>;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // What is offline has no colour, whatever its panel draws.
  grey: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    backgroundColor: '#808080',
    mixBlendMode: 'saturation',
  },
  // Under the title and above everything else: nothing moves when they come and go.
  notices: {
    position: 'absolute',
    top: StatusBarHeight + NavigationBarHeight - 11,
    left: 40,
    flexDirection: 'row',
    gap: 12,
  },
  // The edge of a header of another colour would run through them.
  below: { top: StatusBarHeight + NavigationBarHeight },
  retry: { paddingBottom: 26 },
  // There the controls begin right below.
  retryAbove: { marginTop: -14, paddingTop: 14 },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  sheet: {
    borderTopLeftRadius: radius.panel,
    borderTopRightRadius: radius.panel,
    paddingHorizontal: '5%',
    paddingTop: airy(28),
    paddingBottom: BottomSafeMargin + (deviceHeight < 700 ? 16 : 40),
  },
});
