import type { Call, Flag, Id } from '../call';
import type { PanelButtonRecord } from './wiredPanel';

/** The settings of a wired panel, apart from its keys. */
export interface PanelConfigRecord {
  /** The panel's address on the gateway's bus. */
  panelAddress?: Id;
  /** Seconds until standby. */
  panelStandby?: Id;
  /** The panel notices people nearby. */
  panelIoSend?: Flag;
  deviceIndex?: Id;
  version?: string;
  serialNumber?: string;
  /** A picture that shows how to set a new address. */
  panelAddressSetBackImage?: string;
  panelAddressSetbackImageNight?: string;
}

/** When an indicator light has the colour: with the key on or off, during use or on standby. */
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

/** `businessType`: 1 address, 2 seconds until standby, 3 sets the clock, 4 notices people, 6 indicator lights. */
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
  /** Saves all keys of a switch panel. */
  panelBtnsSet: Call<{
    deviceId: Id;
    pattern: Id;
    buttons: Pick<PanelButtonRecord, 'buttonId' | 'pressType' | 'subRelayAddress'>[];
  }>;
  /** Saves the kinds of lights of an LED panel's keys. */
  setLightType: Call<{ deviceId: Id; lights: { buttonId: Id; type: number }[] }>;

  panelLight: Call<
    { deviceId: Id },
    { panelLightList?: PanelLightEntry[]; panelButtonList?: PanelLightButton[] } | undefined
  >;
  /** Gives the panel's colours to the other panels on the bus. */
  lightSync: Call<{ deviceId: Id }>;
  /** For panels in the Wi-Fi: JSON text of a `WifiPanelRGBWRecord`. */
  getWifiPanelRGBW: Call<{ deviceId: Id }, string | undefined>;
  /** Either shows one colour without saving it, or saves all four. */
  setWifiPanelRGBW: Call<
    { deviceId: Id } & ({ isSave: false; rgbw_debug: string } | ({ isSave: true } & WifiPanelRGBWRecord))
  >;
}

declare module '..' {
  interface CloudApi extends PanelConfigApi {}
}
