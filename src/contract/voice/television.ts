import type { Call, Id } from '../call';

/** The television brands that a remote can control. */
export interface TVBrandInfo {
  /** Joined by ",". */
  brandList?: string;
  /** The brand that the remote is set to. */
  brand?: string;
}

/** A key that only one brand's televisions have. */
export interface TVButtonRecord {
  buttonName?: string;
  /** The number that the key sends. */
  buttonNumber: number;
}

export interface TelevisionApi {
  getTVBrand: Call<{ deviceId: Id }, TVBrandInfo | undefined>;
  getTVButtonByBrand: Call<{ deviceId: Id; brand: string }, TVButtonRecord[] | undefined>;
}

declare module '..' {
  interface CloudApi extends TelevisionApi {}
}
