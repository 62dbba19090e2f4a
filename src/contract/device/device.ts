import type { Call, Flag, Id, Page } from '../call';
import type { FloorRecord, Placed } from '../places';
import type { CandidateQuestion } from '../switchPanel/wiredPanel';

export interface CameraRecord extends Placed {
  deviceId?: Id;
  serialNumber: string;
  ysAppKey: string;
  ysAccessToken: string;
  /** The number of the camera on its recorder, from 0. */
  cameraNo?: Id;
  deviceName?: string;
  isOnLine?: Flag;
}

/** The card that people get when something is shared with them. */
export interface ShareInfo {
  shareTitle?: string;
  shareContent?: string;
  shareIcon?: string;
  shareLink?: string;
  miniprogramLink?: string;
}

/** A device as lists return it and as panels and settings receive it in `deviceData`. */
export interface DeviceRecord extends Placed {
  deviceId: Id;
  deviceName: string;
  /** The device's name in a gateway's lists. */
  name?: string;
  /** The device's kind: see `GetdeviceRouter`. */
  attributeTypeName: string;
  /** The quick control on its card: "switch", "slider", "number", "media", "label", "sensor", "reportError". */
  itemType?: string;
  /** 1 on, 0 off. */
  status?: number;
  value?: number | string | null;
  unit?: string;
  statusText?: string;
  /** 0 or absent: offline. */
  controllerStatus?: number;
  islock?: boolean;
  ishidden?: boolean;
  isCollect?: boolean;
  dayImg?: string;
  nightImg?: string;
  floor?: number;
  roomId?: Id;
  /** JSON text; sensors: `temperature` and `humidity`. */
  deviceStatus?: string;
  warnDetailDesc?: string;
  cameraInfo?: CameraRecord;
  /** If missing, there is no share button. */
  shareInfo?: ShareInfo;
  /** Panels read further fields of their own kind. */
  [field: string]: unknown;
}

/** Pushed as "device_data": flat, with the attribute fields that changed. */
export interface DeviceMessage {
  type: 'device_data';
  deviceId: Id;
  [attribute: string]: unknown;
}

/** A key of a Wi-Fi panel that switches a circuit, and counts as a device of its own. */
export interface HubKey {
  deviceId: Id;
  name?: string;
  /** 1: on. */
  status?: Id;
  /** JSON text of the key's attributes; the first is the one to switch. */
  deviceStatus?: string;
}

export interface DeviceStatusRecord {
  /** JSON text of the device's attributes, named as in a `DeviceMessage`. */
  deviceStatus?: string;
  isCollect?: boolean;
  wifiPanelInfo?: { buttons?: HubKey[] };
  [field: string]: unknown;
}

/** A sensor's reading with its rating. */
export interface AirQualityReading {
  name: string;
  value: number | string;
  unit?: string;
  /** The rating, and its colour. */
  desc?: string;
  color?: string;
}

export interface MergeDeviceStatus {
  airQualityList?: AirQualityReading[];
  advise?: string[];
  isOnline?: boolean;
  /** The time of measuring, in words. */
  timestamp?: string;
}

export interface DeviceCategoryFilter {
  name: string;
  nameEn: string;
  count?: number;
}

export interface CategoryAnswer {
  categoryList?: DeviceCategoryFilter[];
  onLineCount?: number;
  offLineCount?: number;
  hiddenCount?: number;
}

export interface DeviceApi {
  deviceList: Call<
    {
      typeid?: Id;
      roomid?: Id;
      deviceId?: Id;
      floor?: number;
      deviceName?: string;
      /** Filter codes joined by ",". */
      naturalClassification?: string;
      page?: number;
      showRobot: 1;
    } & Partial<CandidateQuestion>,
    Page<DeviceRecord>
  >;
  deviceFloor: Call<object, FloorRecord[] | undefined>;
  /** Exactly one of `status`, 0 or 1, and `value`. The lists of a gateway send levels as `status`, too. */
  deviceUpdate: Call<{ id: Id } & ({ status: number } | { value: number })>;
  createRIStudyDevice: Call<object, (DeviceRecord & { name?: string }) | undefined>;

  getDeviceStatus: Call<{ deviceId: Id }, DeviceStatusRecord | undefined>;
  /** Only for air sensors. */
  getMergeDeviceStatus: Call<{ deviceId: Id }, MergeDeviceStatus | undefined>;
  /** Changes properties of the device itself. */
  saveDevice: Call<{ id: Id; [property: string]: unknown }>;
  /** Corrects an air conditioner's own reading, by -5 to 5 degrees. */
  tempOffset: Call<{ deviceId: Id; value: number }>;
  /**
   * Sets up a curtain's motor. `type`: 2 pair, 4 open, 5 pause, 6 close, 7 and 8 set its direction, 10 sets an end
   * point here, 11 deletes the end points. Pairing answers the `prefix` for `bindingRIStudyResult`.
   */
  shutterAddress: Call<{ deviceId: Id; type: number }, string | undefined>;
  /** 0 failed, 1 paired; otherwise the pairing goes on. */
  bindingRIStudyResult: Call<{ prefix: string; deviceId: Id }, { status: number } | undefined>;
  /** The device's id (as `id`, for a few kinds `deviceId`) and the attributes to change. */
  controlCommon: Call<{ [field: string]: unknown }>;
  natural_classification: Call<{ type?: 1; floor?: number; roomId?: Id }, CategoryAnswer>;
}

declare module '..' {
  interface CloudApi extends DeviceApi {}
}
