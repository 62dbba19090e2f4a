import type { Call, Id } from '../call';

/** A kind of device that a gateway can control. */
export interface RemoteTypeEntry {
  id: Id;
  name: string;
  img?: string;
  /** How many more devices of this kind the gateway can control. */
  maxIndex?: Id;
}

export interface RemoteTypeGroup {
  name: string;
  devices?: RemoteTypeEntry[];
}

export interface NewRemote {
  deviceId?: Id;
  attributeTypeName?: string;
  /** The device's name. */
  title?: string;
}

export interface MacAddressEntry {
  /** From 0 to 2. */
  arraryIndex: Id;
  senMac: string;
}

/** Changes a single setting. */
export type RemoteGatewayChange =
  { isVibration: boolean } | { wavelength: string } | { macAddresses: MacAddressEntry[] };

export interface RemoteGatewayApi {
  deleteRemote: Call<{ deviceId: Id }>;
  protocolTypeList: Call<{ gatewayId: Id; flag: 2 }, RemoteTypeGroup[] | undefined>;
  /** The free numbers for a device of this kind. */
  getRemoteDeviceSn: Call<{ gatewayId: Id; type: Id }, Id[] | undefined>;
  addRemote: Call<{ gatewayId: Id; type: Id; deviceName: string; sn: Id; roomId: Id }, NewRemote | undefined>;

  /**
   * Sets up a radio curtain. `operationType`: 1 reads the code of its motor, 2 pairs them again, 3 sets the motor's
   * travel, 4 binds the motor, 5 unbinds it, 6 sets the code.
   */
  rfWindowConfig: Call<{ deviceId: Id; operationType: number; matchCode: string }, string | undefined>;

  updateRemoteGatewayConfig: Call<{ deviceId: Id } & RemoteGatewayChange>;
  /** Asks the gateway itself, which may take a minute. */
  queryWavelength: Call<{ deviceId: Id }, Id | undefined>;
}

declare module '..' {
  interface CloudApi extends RemoteGatewayApi {}
}
