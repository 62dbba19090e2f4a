import type { RouteTable } from '../../components/lazyScreen';
import type { LoginDeviceParams, OutsidePlatform, UserTokenRecord } from '../../network/contract/account';
import Login from './Login';

declare module '../../config/routes' {
  interface RouteParams {
    Login: undefined;
    LoginByMsg: { phone?: string };
    /** `isSettingPass`: a signed-in account sets its password; its number is fixed. */
    ForgetPsw: { title: string; phone?: string; isSettingPass?: boolean };
    BindPhone:
      | { type: OutsidePlatform; uid: string; infoParmas: LoginDeviceParams; isChangePhone?: undefined }
      | { isChangePhone: true; updateUserInfo?: (record: UserTokenRecord) => void };
  }
}

export const loginRoutes: RouteTable = {
  // Not a screen to wait for: it is part of the first download, and runs only where somebody has to sign in.
  Login: async () => ({ default: Login }),
  LoginByMsg: () => import('./LoginByMsg'),
  ForgetPsw: () => import('./ForgetPsw'),
  BindPhone: () => import('./BindPhone'),
};
