/** A browser has no other side to tell. */
export const nativeSession = {
  checkLocalUserToken(_token: string): void {},
  clearUserToken(): void {},
  registerShortCuts(): void {},
  removeShortCutsRegister(): void {},
};
