import type { MacAddressEntry } from '../protocoler/remoteGateway';
import type { Call, Flag, Id, PictureRecord } from '../call';
import type { TimerRecord } from '../smart/timer';

/** A device that a gateway knows, in service or not. */
export interface GatewayFunction {
  id: Id;
  name?: string;
  isStop?: Flag;
  /** 0: it goes with the gateway itself, and stays as it is. */
  parentId?: Id;
  dayIcon?: string;
  nightIcon?: string;
}

export interface GatewayDetail {
  name?: string;
  producerCode?: string;
  producerName?: string;
  /** Its second part, between "_", is the gateway's number. */
  serialNumber?: string;
  mac?: string;
  dayIcon?: string;
  nightIcon?: string;
  offline?: Flag;
  /** 2: a wall panel in the Wi-Fi. The fields from `rssi` on to `hasNewVersion` are its own. */
  gatewayType?: Id;
  /** 1 weak to 3 strong. */
  rssi?: Id;
  panelLocation?: string;
  /** The mode in words. */
  netamode?: string;
  /** 0 on its own, 1 in the network, 2 on the bus. */
  netamodeStatus?: Id;
  /** On the bus, 0 to 128. */
  addr485?: Id;
  /** Seconds until it rests, up to 255. */
  activeTime?: Id;
  isShowUpgrade?: Flag;
  hasNewVersion?: Flag;
  /** It is wired: no Wi-Fi to set. */
  isHiddenConfigWIFI?: Flag;
  /** It sends for remotes, and has their settings. */
  showRemoteConfig?: Flag;
  isVibration?: Flag;
  macAddresses?: MacAddressEntry[];
  list?: GatewayFunction[];
  /** When it restarts by itself. */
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
  /** 1 asked for, 2 done, 3 failed. */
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
  /** `deviceIds`, joined by ",", stay in service, and no others. Code 1000 as for `delGateway`. */
  getwayFunction: Call<{ parentId: Id; deviceIds: string }>;

  getWifi: Call<{ parentId: Id }, { ssid?: string; pwd?: string } | undefined>;
  downWIFI: Call<{ parentId: Id; ssid: string; pwd: string }>;

  upgradePanelInfo: Call<{ id: Id }, FirmwareVersionInfo | undefined>;
  upgradePanel: Call<{ id: Id; currentVersion?: string; newVersion?: string }>;
  upgradePanelLog: Call<{ id: Id }, { list?: UpgradeLogEntry[] } | undefined>;

  /** What could take the place of a panel. */
  getWifiPanelGateway: Call<{ offline: 0 }, { id: Id; serialNumber: string }[] | undefined>;
  /** The gateway `id` goes on as the device `newId`. */
  updateSerialNumber: Call<{ id: Id; newId: Id }>;

  getwayLocation: Call<{ id: Id }, { img?: string; describe?: string } | undefined>;
  /** Takes a photo; without one the last stays. */
  controllerLocation: Call<{ id: Id; describe: string }>;

  controllerSetting: Call<
    { id: Id },
    { name?: string; producerName?: string; location?: string; mac?: string } | undefined
  >;
  deleteContoller: Call<{ id: Id }>;
  /** The firmware in use, and the newest. */
  controllerVersion: Call<object, { versions1?: string; versions2?: string } | undefined>;
}

declare module '..' {
  interface CloudApi extends GatewaySettingApi {}
}
