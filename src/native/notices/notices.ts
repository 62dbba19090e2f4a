import { Linking, NativeModules } from 'react-native';
import { isIOS } from '../platform';

const { TevoRNUtils, TevoCameraAndRNUtils } = NativeModules;

/** Whether the phone lets this app notify its person. */
export const notices = {
  /** A phone that cannot tell counts as one that does. */
  async areAllowed(): Promise<boolean> {
    const module = isIOS ? TevoRNUtils : TevoCameraAndRNUtils;
    return module ? Boolean(await module.getSystemNoticeStatus()) : true;
  },
  /** Where the phone lets them choose. */
  async openSettings(): Promise<void> {
    if (isIOS) await Linking.openURL('app-settings:');
    else TevoCameraAndRNUtils?.openSystemNoticeView();
  },
};
