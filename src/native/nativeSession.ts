import { NativeModules } from 'react-native';
import { NetParams } from '../config/environment';
import { isIOS } from './platform';

const { TevoRNUtils, UserModule } = NativeModules;

/** Tells native code about the sign-in: it keeps the token, and on iOS the home-screen shortcuts. */
export const nativeSession = {
  checkLocalUserToken(token: string): void {
    if (isIOS) TevoRNUtils?.checkLocalUserToken(token, NetParams.baseUrl);
    else UserModule?.checkLocalUserToken(token);
  },
  clearUserToken(): void {
    (isIOS ? TevoRNUtils : UserModule)?.clearUserToken();
  },
  registerShortCuts(): void {
    TevoRNUtils?.registerShortCuts();
  },
  removeShortCutsRegister(): void {
    TevoRNUtils?.removeShortCutsRegister();
  },
};
