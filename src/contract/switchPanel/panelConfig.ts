import type { Call, Flag, Id } from '../call';
import type { PanelButtonRecord } from './wiredPanel';

/** What a panel on a gateway's bus is set to, apart from its keys. */
export interface PanelConfigRecord {
  /** On the bus. */
  panelAddress?: Id;
  /** Seconds until it stands by. */
  panelStandby?: Id;
  /** Notices who is there. */
  panelIoSend?: Flag;
  deviceIndex?: Id;
  version?: string;
  serialNumber?: string;
  /** Shows how a new address is set. */
  panelAddressSetBackImage?: string;
  panelAddressSetbackImageNight?: string;
}

/** When an indicator light has which colour: the lamp is on or off, and the panel is used or stands by. */
export type IndicatorLightMode = 'OnVal' | 'OffVal' | 'StandbyOnVal' | 'StandbyOffVal';

export interface PanelLightEntry {
  mode: IndicatorLightMode;
  r: Id;
  g: Id;
  b: Id;
}

export interface PanelLightButton {
  id: Id;
  name?: string;
  /** 1: on. */
  value?: Id;
}

/** 1 its address, 2 seconds until standby, 3 its clock is set right, 4 it notices people, 6 its indicator lights. */
export type PanelConfigItem =
  | { businessType: 1 | 2; value: string }
  | { businessType: 3 }
  | { businessType: 4; value: 0 | 1 }
  | { businessType: 6; panelLightList: (PanelLightEntry & { isSave: true })[] };

/** Colours as "red,green,blue"; some panels have a fourth value. */
export interface WifiPanelRGBWRecord {
  rgbw_0: string;
  rgbw_1: string;
  rgbw_2: string;
  rgbw_3: string;
}

export interface PanelConfigApi {
  panelConfigDetail: Call<{ deviceId: Id }, PanelConfigRecord | undefined>;
  panelConfigSet: Call<{ deviceId: Id } & PanelConfigItem>;
  /** Of a switch panel; all its keys. */
  panelBtnsSet: Call<{
    deviceId: Id;
    pattern: Id;
    buttons: Pick<PanelButtonRecord, 'buttonId' | 'pressType' | 'subRelayAddress'>[];
  }>;
  /** Of an LED panel. */
  setLightType: Call<{ deviceId: Id; lights: { buttonId: Id; type: number }[] }>;

  panelLight: Call<
    { deviceId: Id },
    { panelLightList?: PanelLightEntry[]; panelButtonList?: PanelLightButton[] } | undefined
  >;
  /** The other panels on the bus take its colours over. */
  lightSync: Call<{ deviceId: Id }>;
  /** Of a panel in the Wi-Fi: JSON text of a `WifiPanelRGBWRecord`. */
  getWifiPanelRGBW: Call<{ deviceId: Id }, string | undefined>;
  /** Either shows one colour, which isn't kept, or keeps all. */
  setWifiPanelRGBW: Call<
    { deviceId: Id } & ({ isSave: false; rgbw_debug: string } | ({ isSave: true } & WifiPanelRGBWRecord))
  >;
}

declare module '..' {
  interface CloudApi extends PanelConfigApi {}
}
