import { opensIn } from '../../navigation/routes';
import type { LoginDeviceParams, OutsidePlatform, UserTokenRecord } from '../../contract/account/account';

declare module '../../navigation/routes' {
  interface RouteParams {
    Login: undefined;
    LoginByMsg: { phone?: string };
    /** `isSettingPass`: a signed-in account sets its password; its number is fixed. */
    ForgetPsw: { title: string; phone?: string; isSettingPass?: boolean };
    BindPhone:
      | { type: OutsidePlatform; uid: string; infoParmas: LoginDeviceParams; isChangePhone?: undefined }
      | { isChangePhone: true; updateUserInfo?: (record: UserTokenRecord) => void };
    /** 1 user agreement, 2 privacy policy, 3 camera service agreement, 4 camera privacy policy. */
    Protocol: { title: string; type: 1 | 2 | 3 | 4 };
  }
}

export const loginRoutes = {
  ...opensIn(['Login'], {
    // Part of the first download, so that nobody waits for it; its code runs only where somebody has to sign in.
    // eslint-disable-next-line @typescript-eslint/no-require-imports
    Login: async () => require('./Login') as typeof import('./Login'),
    LoginByMsg: () => import('./LoginByMsg'),
  }),
  ...opensIn(['Login', 'User'], {
    ForgetPsw: () => import('./ForgetPsw'),
  }),
  ...opensIn(['Login', 'Home', 'Room', 'User'], {
    BindPhone: () => import('./BindPhone'),
    Protocol: () => import('./Protocol'),
  }),
};
