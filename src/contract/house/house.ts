import type { Call, Id } from '../call';

export interface HouseRecord {
  id: Id;
  name: string;
  /** The signed-in account owns it. */
  householder?: boolean;
  /** The account's role if it isn't the owner: 1 administrator, 2 ordinary member. */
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
  /** The names of the account's own houses; for after-sales staff, those of the customer with this phone number. */
  houseByPhone: Call<{ phone?: string }, Pick<HouseRecord, 'id' | 'name'>[] | undefined>;
  houseList: Call<object, HouseListResult | undefined>;
  /** The houses where after-sales staff may work now. */
  serviceHouse: Call<object, HouseListResult | undefined>;
  chooseHouse: Call<{ id: Id }>;
  /** Deletes the account's own house, or leaves another person's. */
  deleteHouse: Call<{ id: Id }>;
  /** Without an `id`, adds a house. With one, fields that are left out don't change. */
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
