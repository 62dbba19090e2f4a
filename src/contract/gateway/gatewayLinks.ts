import type { Call, Id } from '../call';

/** A gateway that is linked to another one, or could be. */
export interface LinkedGatewayRow {
  serialNumber: string;
  gatewayName: string;
  gatewayNumber?: Id;
  /** The address of the gateway's picture. */
  uri?: string;
}

export interface GatewayLinksApi {
  /** `type` 1 searches gateways that `serialNumber` could be linked to, 2 lists those that it is linked to. */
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
