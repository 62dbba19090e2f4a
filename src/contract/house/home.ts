import type { Call, Id } from '../call';
import type { DeviceRecord } from '../device/device';
import type { SceneRecord } from '../smart/scene';
import type { SmartRecord } from '../smart/smart';

export interface MonitorConfig {
  name: string;
  /** The parameter's key. */
  value: string;
  /** The key of its value inside the house's `status`. */
  remark: string;
  unit?: string;
}

export interface HouseSummaryRecord {
  id: Id;
  name: string;
  /** JSON object text: the environment values by a monitor's `remark`. */
  status?: string;
  monitorConfigList?: MonitorConfig[];
  homePageDeviceRoom?: string;
  district?: string;
  weather?: string;
  temperature?: number;
  weatherIconDay?: string;
  weatherIconNight?: string;
  /** kWh. */
  totalEnergyDay?: number;
  quantity?: number;
  cameraCount?: number;
  hasEnergyPush?: boolean;
  energyPushTitle?: string;
  alert?: { type: string; message: string }[];
}

/** 1 device, 2 scene, 3 automation. */
export type FavouriteType = 1 | 2 | 3;

export interface CollectRequest {
  /** A single id, in spite of the name. */
  ids: Id;
  type: FavouriteType;
  isAdd: boolean;
}

export interface HomeApi {
  /** No `result`: the account has no house. */
  houseInfo: Call<object, HouseSummaryRecord | undefined>;
  homeExtend: Call<object, { sceneCount?: number; intelligentCount?: number } | undefined>;
  homeCustomerList: Call<
    {
      type: FavouriteType;
      isSort?: 0 | 1;
      showRobot?: 1;
      naturalClassification?: string;
      roomId?: Id;
    },
    (DeviceRecord | SceneRecord | SmartRecord)[] | undefined
  >;
  collect: Call<CollectRequest>;
}

declare module '..' {
  interface CloudApi extends HomeApi {}
}
