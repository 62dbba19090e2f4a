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
  /** A page color for both looks. The header is then white on it. */
  color?: string;
  /** Where to use the lighter surface color: in the header, or on the whole page. */
  surface?: 'header' | 'page';
  /** Lies behind everything else, such as a shade or hills. */
  backdrop?: ReactNode;
  /** Header buttons between sharing and settings. None of them show without the cloud. */
  buttons?: HeaderButton[];
  hideShare?: boolean;
  /** The panel itself says that the device is offline, so it isn't drawn gray. */
  ownOffline?: boolean;
  /** The panel itself offers to load again after a failure, with `PanelAnswer`. */
  ownRetry?: boolean;
  children: ReactNode;
}

/** The frame of a device's panel: its name, sharing and settings at the top, and the controls below. */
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
  const { device, setDevice, title, setTitle, isTCP, isLost, retry } = panel;
  useStatusBar(isDark || color !== undefined ? 'light' : 'dark');

  const goToShare = () =>
    navigate('Setting_Share', {
      title: '设备分享',
      id: device?.deviceId,
      deviceData: device,
      shareData: device?.shareInfo,
      shareType: 1,
    });
  /** Renames the record, too, so that screens opened from here show the new name. */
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
        {isLost && retry && !ownRetry && (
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

/** The upper part of a panel: a reading or a drawing. */
export function PanelStage({ children }: { children: ReactNode }) {
  return <View style={styles.stage}>{children}</View>;
}

/** The lower part of a panel, with the controls within the thumb's reach. */
export function PanelSheet({ children }: { children: ReactNode }) {
  const { colors, tones } = useTheme();
  return <View style={[styles.sheet, { backgroundColor: colors.themeBg }, tones.raised]}>{children}</View>;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Removes all colors while the device is offline.
  grey: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    backgroundColor: '#808080',
    mixBlendMode: 'saturation',
  },
  // Notices lie over the panel, below the title, so that nothing moves when they appear.
  notices: {
    position: 'absolute',
    top: StatusBarHeight + NavigationBarHeight - 11,
    left: 40,
    flexDirection: 'row',
    gap: 12,
  },
  // Lower, so that the edge of a colored header doesn't run through the notices.
  below: { top: StatusBarHeight + NavigationBarHeight },
  retry: { paddingBottom: 26 },
  // Used where the controls begin directly below.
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
