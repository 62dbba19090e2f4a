import type { MacAddressEntry } from '../protocoler/remoteGateway';
import type { Call, Flag, Id, PictureRecord } from '../call';
import type { TimerRecord } from '../smart/timer';

/** A device that a gateway knows, whether enabled or not. */
export interface GatewayFunction {
  id: Id;
  name?: string;
  isStop?: Flag;
  /** 0 for a device that is part of the gateway and can't be disabled. */
  parentId?: Id;
  dayIcon?: string;
  nightIcon?: string;
}

export interface GatewayDetail {
  name?: string;
  producerCode?: string;
  producerName?: string;
  /** Its second part, between two "_", is the gateway's number. */
  serialNumber?: string;
  mac?: string;
  dayIcon?: string;
  nightIcon?: string;
  offline?: Flag;
  /** 2 for a wall panel in the Wi-Fi. Only those have the fields from `rssi` to `hasNewVersion`. */
  gatewayType?: Id;
  /** The signal, from 1 (weak) to 3 (strong). */
  rssi?: Id;
  panelLocation?: string;
  /** The mode in words. */
  netamode?: string;
  /** The panel works 0 on its own, 1 in the network, 2 on the bus. */
  netamodeStatus?: Id;
  /** The panel's address on the bus, 0 to 128. */
  addr485?: Id;
  /** Seconds until the panel goes to standby, up to 255. */
  activeTime?: Id;
  isShowUpgrade?: Flag;
  hasNewVersion?: Flag;
  /** The gateway is wired and has no Wi-Fi settings. */
  isHiddenConfigWIFI?: Flag;
  /** The gateway controls devices with remotes, and has settings for them. */
  showRemoteConfig?: Flag;
  isVibration?: Flag;
  macAddresses?: MacAddressEntry[];
  list?: GatewayFunction[];
  /** The timer for regular restarts. */
  timer?: TimerRecord;
}

export type PanelChange =
  | { type: 1; addr485: number }
  | { type: 2; roomId: Id }
  | { type: 3; activeTime: number }
  | { type: 4; status: number };

export interface FirmwareVersionInfo {
  hasNewVersion?: Flag;
  img?: string;
  name?: string;
  currentVersion?: string;
  newVersion?: string;
}

export interface UpgradeLogEntry {
  currentVersion?: string;
  newVersion?: string;
  /** Epoch milliseconds. */
  createTime?: Id;
  /** 1 requested, 2 done, 3 failed. */
  status?: Id;
}

export interface GatewaySettingApi {
  getwayDevice: Call<{ id: Id }, GatewayDetail | undefined>;
  saveGateWay: Call<{ id: Id; name: string }>;
  getControllerPicture: Call<object, PictureRecord[] | undefined>;
  gatewayPicture: Call<{ id: Id; contentId: Id }>;
  scanning: Call<{ serialNumber: string }>;
  restart: Call<{ serialNumber: string }>;
  factoryResetGateway: Call<{ id: Id }>;
  panelGatewayGenerate: Call<{ deviceId: Id }>;
  updatePanel: Call<{ id: Id } & PanelChange>;
  /** Enables only the devices in `deviceIds` (joined by ","), disables all others. Code 1000 as for `delGateway`. */
  getwayFunction: Call<{ parentId: Id; deviceIds: string }>;

  getWifi: Call<{ parentId: Id }, { ssid?: string; pwd?: string } | undefined>;
  downWIFI: Call<{ parentId: Id; ssid: string; pwd: string }>;

  upgradePanelInfo: Call<{ id: Id }, FirmwareVersionInfo | undefined>;
  upgradePanel: Call<{ id: Id; currentVersion?: string; newVersion?: string }>;
  upgradePanelLog: Call<{ id: Id }, { list?: UpgradeLogEntry[] } | undefined>;

  /** Panels that could replace a defective one. */
  getWifiPanelGateway: Call<{ offline: 0 }, { id: Id; serialNumber: string }[] | undefined>;
  /** Replaces the gateway `id` with the new gateway `newId`, which takes over everything. */
  updateSerialNumber: Call<{ id: Id; newId: Id }>;

  getwayLocation: Call<{ id: Id }, { img?: string; describe?: string } | undefined>;
  /** A photo can be uploaded with it; without one, the last photo stays. */
  controllerLocation: Call<{ id: Id; describe: string }>;

  controllerSetting: Call<
    { id: Id },
    { name?: string; producerName?: string; location?: string; mac?: string } | undefined
  >;
  deleteContoller: Call<{ id: Id }>;
  /** The installed firmware, and the newest. */
  controllerVersion: Call<object, { versions1?: string; versions2?: string } | undefined>;
}

declare module '..' {
  interface CloudApi extends GatewaySettingApi {}
}
