import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius } from '../../config/look';
import { airy, BottomSafeMargin, deviceHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Header, type HeaderButton } from '../page/header';
import { useNavigation } from '../../navigation/useNavigation';
import { useStatusBar } from '../page/useStatusBar';
import { PanelNotice } from './PanelNotice';
import { Outdated } from './Reported';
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
  /**
   * Given where the panel itself says whether the device is offline, so that there is no notice and the page keeps its
   * colors. Readings are faint while it is true.
   */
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
  const { colors, isDark } = useTheme();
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

  const isOffline = ownOffline === undefined && device?.controllerStatus === 0;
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
      <PanelNotice isOffline={isOffline} onRetry={isLost && !ownRetry ? retry : undefined} />
      <Outdated value={ownOffline ?? isOffline}>{children}</Outdated>
      {isOffline && <View style={styles.grey} />}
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
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  sheet: {
    borderTopLeftRadius: radius.panel,
    borderTopRightRadius: radius.panel,
    paddingHorizontal: '5%',
    paddingTop: airy(28),
    paddingBottom: BottomSafeMargin + (deviceHeight < 700 ? 16 : 40),
  },
});
