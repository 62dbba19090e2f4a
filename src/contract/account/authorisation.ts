import type { Call, Id } from '../call';

/** An account at the maker of the appliances whose owner lets this cloud use them. */
export interface MakerAccount {
  openUid: string;
  userName?: string;
  /** In words. */
  createTime?: string;
  deviceCount?: Id;
}

/** The number of devices that were added to the house or removed from it. */
type Changed = number | undefined;

export interface AuthorisationApi {
  mideaAuthList: Call<object, MakerAccount[] | undefined>;
  /** The address of the maker's page, which turns blank when it's done. */
  mideaAuthUrl: Call<object, string>;
  /** Puts the account's devices into the current house. */
  mideaSyncDevice: Call<{ openUid: string }, Changed>;
  mideaCancelAuth: Call<{ openUid: string }, Changed>;
}

declare module '..' {
  interface CloudApi extends AuthorisationApi {}
}
