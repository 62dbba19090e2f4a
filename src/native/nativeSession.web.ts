/** A browser has no native code that needs the sign-in. */
export const nativeSession = {
  checkLocalUserToken(_token: string): void {},
  clearUserToken(): void {},
  registerShortCuts(): void {},
  removeShortCutsRegister(): void {},
};
