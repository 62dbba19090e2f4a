import type { RouteTable } from '../../components/lazyScreen';
import type { LoginDeviceParams, OutsidePlatform, UserTokenRecord } from '../../network/contract/account';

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
  Login: () => import('./Login'),
  LoginByMsg: () => import('./LoginByMsg'),
  ForgetPsw: () => import('./ForgetPsw'),
  BindPhone: () => import('./BindPhone'),
};
