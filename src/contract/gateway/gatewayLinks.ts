import type { Call, Id } from '../call';

/** A gateway that another one works with, or could. */
export interface LinkedGatewayRow {
  serialNumber: string;
  gatewayName: string;
  gatewayNumber?: Id;
  /** Of its picture. */
  uri?: string;
}

export interface GatewayLinksApi {
  /** 1 those that `serialNumber` could be linked with, by a part of their names; 2 those that it is linked with. */
  querylink: Call<
    { serialNumber: string } & ({ type: 1; linkGatewayName: string } | { type: 2 }),
    LinkedGatewayRow[] | undefined
  >;
  gatewayAddLink: Call<{ serialNumber: string; linkSerialNumbers: string[] }>;
  deletelink: Call<{ serialNumber: string; linkSerialNumber: string }>;
}

declare module '..' {
  interface CloudApi extends GatewayLinksApi {}
}
