import { Linking, NativeModules, PermissionsAndroid, Platform } from 'react-native';
import { isIOS } from '../platform';

const { TevoRNUtils, TevoCameraAndRNUtils } = NativeModules;
const { POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;

/** Since Android 13, notifications need the person's permission. */
const isGranted = async () =>
  isIOS || Number(Platform.Version) < 33 || PermissionsAndroid.check(POST_NOTIFICATIONS);

/** The phone's permission to show notifications. */
export const notices = {
  /** Counts as allowed if the phone can't tell. */
  async areAllowed(): Promise<boolean> {
    const module = isIOS ? TevoRNUtils : TevoCameraAndRNUtils;
    return module ? Boolean(await module.getSystemNoticeStatus()) : isGranted();
  },
  /** Asks for the permission. After two refusals Android asks no more, so this opens the phone's settings instead. */
  async openSettings(): Promise<void> {
    if (isIOS) return void Linking.openURL('app-settings:');
    if (!(await isGranted()) && (await PermissionsAndroid.request(POST_NOTIFICATIONS)) !== 'never_ask_again')
      return;
    if (TevoCameraAndRNUtils) TevoCameraAndRNUtils.openSystemNoticeView();
    else await Linking.openSettings();
  },
};
