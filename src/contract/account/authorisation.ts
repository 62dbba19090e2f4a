import type { Call, Id } from '../call';

/** An account at the maker of the appliances, which lets this cloud use them. */
export interface MakerAccount {
  openUid: string;
  userName?: string;
  /** As it is shown. */
  createTime?: string;
  deviceCount?: Id;
}

/** How many devices of the house have changed. */
type Changed = number | undefined;

export interface AuthorisationApi {
  mideaAuthList: Call<object, MakerAccount[] | undefined>;
  /** The address of the maker's page, which ends on a blank one. */
  mideaAuthUrl: Call<object, string>;
  /** Puts the account's devices into the current house. */
  mideaSyncDevice: Call<{ openUid: string }, Changed>;
  mideaCancelAuth: Call<{ openUid: string }, Changed>;
}

declare module '..' {
  interface CloudApi extends AuthorisationApi {}
}
