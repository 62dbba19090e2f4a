import type { Call, Id } from '../call';

export interface HouseRecord {
  id: Id;
  name: string;
  /** The signed-in account owns it. */
  householder?: boolean;
  /** The role of somebody who does not: 1 administrator, 2 ordinary member. */
  memberType?: Id;
  deviceCount?: Id;
  roomCount?: Id;
  memberCount?: Id;
  /** Province, city and district in one text. */
  city?: string[];
  address?: string;
  /** Longitude and latitude, joined by ",". */
  location?: string;
  remark?: string;
}

export interface HouseListResult {
  /** The house that the app shows. */
  defaultHouse?: Id;
  listhouse?: HouseRecord[];
}

export interface HouseApi {
  /** The names of one's own, or of those of a customer with this number, for after-sales staff. */
  houseByPhone: Call<{ phone?: string }, Pick<HouseRecord, 'id' | 'name'>[] | undefined>;
  houseList: Call<object, HouseListResult | undefined>;
  /** Those that after-sales staff may service. */
  serviceHouse: Call<object, HouseListResult | undefined>;
  chooseHouse: Call<{ id: Id }>;
  /** Deletes an own house, or leaves that of somebody else. */
  deleteHouse: Call<{ id: Id }>;
  /** Without an `id` a new house. What is left out of a known one stays as it is. */
  addHouse: Call<{
    id?: Id;
    name: string;
    city: string[];
    address: string;
    location?: string;
    remark?: string;
  }>;
  houseAddress: Call<
    object,
    {
      id: Id;
      name: string;
      city: string | string[];
      address: string;
      longitudeLatitude: string;
      remark?: string;
    }
  >;
}

declare module '..' {
  interface CloudApi extends HouseApi {}
}
