import type { Call, Id } from '../call';

/** The brands whose televisions a remote can speak to. */
export interface TVBrandInfo {
  /** Joined by ",". */
  brandList?: string;
  /** What it is set to. */
  brand?: string;
}

/** A key that only one brand has. */
export interface TVButtonRecord {
  buttonName?: string;
  /** What it sends. */
  buttonNumber: number;
}

export interface TelevisionApi {
  getTVBrand: Call<{ deviceId: Id }, TVBrandInfo | undefined>;
  getTVButtonByBrand: Call<{ deviceId: Id; brand: string }, TVButtonRecord[] | undefined>;
}

declare module '..' {
  interface CloudApi extends TelevisionApi {}
}
