import type { Call, Id } from '../call';

/** Something that a gateway can send for. */
export interface RemoteTypeEntry {
  id: Id;
  name: string;
  img?: string;
  /** How many numbers are free for it. */
  maxIndex?: Id;
}

export interface RemoteTypeGroup {
  name: string;
  devices?: RemoteTypeEntry[];
}

export interface NewRemote {
  deviceId?: Id;
  attributeTypeName?: string;
  /** Its name. */
  title?: string;
}

export interface MacAddressEntry {
  /** From 0 to 2. */
  arraryIndex: Id;
  senMac: string;
}

/** One setting at a time. */
export type RemoteGatewayChange =
  { isVibration: boolean } | { wavelength: string } | { macAddresses: MacAddressEntry[] };

export interface RemoteGatewayApi {
  deleteRemote: Call<{ deviceId: Id }>;
  protocolTypeList: Call<{ gatewayId: Id; flag: 2 }, RemoteTypeGroup[] | undefined>;
  /** The numbers that the gateway has left for such a device. */
  getRemoteDeviceSn: Call<{ gatewayId: Id; type: Id }, Id[] | undefined>;
  addRemote: Call<{ gatewayId: Id; type: Id; deviceName: string; sn: Id; roomId: Id }, NewRemote | undefined>;

  /**
   * Of a radio curtain: 1 reads the code by which its motor is called, 2 pairs them anew, 3 sets the way of the motor, 4
   * binds and 5 unbinds it, 6 sets that code.
   */
  rfWindowConfig: Call<{ deviceId: Id; operationType: number; matchCode: string }, string | undefined>;

  updateRemoteGatewayConfig: Call<{ deviceId: Id } & RemoteGatewayChange>;
  /** Asks the gateway itself, which may take a minute. */
  queryWavelength: Call<{ deviceId: Id }, Id | undefined>;
}

declare module '..' {
  interface CloudApi extends RemoteGatewayApi {}
}
