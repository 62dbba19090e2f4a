import { NativeModules } from 'react-native';
import type { OutsidePlatform } from '../network/contract/account';

const module = NativeModules.UMShareModule;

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
};
