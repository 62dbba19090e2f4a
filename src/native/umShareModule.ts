import { NativeModules } from 'react-native';
import { CurrentEnv } from '../config/environment';
import type { OutsidePlatform } from '../contract/account/account';
import type { ShareInfo } from '../contract/device/device';
import { isIOS } from './platform';

const module = NativeModules.UMShareModule;
const cards = isIOS ? module : NativeModules.TevoUMAndShareUtils;
/** Published, or the version for trying it out. */
const programType = CurrentEnv === 'production' ? 0 : 2;

export interface OutsideAccount {
  uid: string;
  [field: string]: unknown;
}

export type AuthAnswer = { account: OutsideAccount } | { message: string };

/** Social sign-in and sharing. */
export const UMShareModule = {
  init(): void {
    module?.init();
  },
  auth: (platform: OutsidePlatform): Promise<AuthAnswer> =>
    new Promise((resolve) => {
      if (!module) return resolve({ message: '当前版本暂不支持该登录方式' });
      module.auth(platform, (code: number, account: OutsideAccount, message: string) =>
        resolve(code === 200 ? { account } : { message }),
      );
    }),
  /** Lets the person send a card to somebody in WeChat. False when that failed; turning away is no failure. */
  shareToMinProgram: ({
    shareTitle = '',
    shareIcon = '',
    miniprogramLink = '',
    shareContent = '',
  }: ShareInfo) =>
    new Promise<boolean>((resolve) => {
      if (!cards) return resolve(false);
      const tell = (code: number) => resolve(code !== -1);
      cards.shareToMinProgram(shareTitle, shareIcon, miniprogramLink, shareContent, programType, tell);
    }),
};
