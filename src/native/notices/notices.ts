import { Linking, NativeModules, PermissionsAndroid, Platform } from 'react-native';
import { isIOS } from '../platform';

const { TevoRNUtils, TevoCameraAndRNUtils } = NativeModules;
const { POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;

/** Since Android 13 an app notifies nobody who has not agreed. */
const isGranted = async () =>
  isIOS || Number(Platform.Version) < 33 || PermissionsAndroid.check(POST_NOTIFICATIONS);

/** Whether the phone lets this app notify its person. */
export const notices = {
  /** A phone that cannot tell counts as one that does. */
  async areAllowed(): Promise<boolean> {
    const module = isIOS ? TevoRNUtils : TevoCameraAndRNUtils;
    return module ? Boolean(await module.getSystemNoticeStatus()) : isGranted();
  },
  /** Asks the person, or leads to where the phone lets them choose: after two refusals it asks no more. */
  async openSettings(): Promise<void> {
    if (isIOS) return void Linking.openURL('app-settings:');
    if (!(await isGranted()) && (await PermissionsAndroid.request(POST_NOTIFICATIONS)) !== 'never_ask_again')
      return;
    if (TevoCameraAndRNUtils) TevoCameraAndRNUtils.openSystemNoticeView();
    else await Linking.openSettings();
  },
};
