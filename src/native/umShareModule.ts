import { NativeModules } from 'react-native';
import { CurrentEnv } from '../config/environment';
import type { OutsidePlatform } from '../contract/account/account';
import type { ShareInfo } from '../contract/device/device';
import { askOtherApp } from './notices/askOtherApp';
import { isIOS } from './platform';

const module = NativeModules.UMShareModule;
const cards = isIOS ? module : NativeModules.TevoUMAndShareUtils;
/** Which version of the mini program opens: 0 the published one, 2 the preview. */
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
  /** For `onDoubt`, and why this may return nothing, see `askOtherApp`. */
  async auth(platform: OutsidePlatform, onDoubt: () => void): Promise<AuthAnswer | undefined> {
    if (!module) return { message: '当前版本暂不支持该登录方式' };
    return askOtherApp<AuthAnswer>(
      (tell) =>
        module.auth(platform, (code: number, account: OutsideAccount, message: string) =>
          tell(code === 200 ? { account } : { message }),
        ),
      onDoubt,
    );
  },
  /**
   * Lets the person send a card to somebody in WeChat. False after a failure, but not when the person cancels; then the
   * answer may never come.
   */
  async shareToMinProgram({
    shareTitle = '',
    shareIcon = '',
    miniprogramLink = '',
    shareContent = '',
  }: ShareInfo): Promise<boolean> {
    if (!cards) return false;
    return new Promise((resolve) => {
      const tell = (code: number) => resolve(code !== -1);
      cards.shareToMinProgram(shareTitle, shareIcon, miniprogramLink, shareContent, programType, tell);
    });
  },
};
