import type { Call, Id, Page } from '../call';
import type { DeviceRecord } from '../device/device';
import type { Placed } from '../places';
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

/** 1 device, 2 scene, 3 automation. */
export type FavouriteType = 1 | 2 | 3;

export interface CollectRequest {
  /** One id, in spite of its name. */
  ids: Id;
  type: FavouriteType;
  isAdd: boolean;
}

/** Either a running period (1 day, 2 week, 3 month, 4 year) or a picked one ("2027,3,14", "2027,3,-", "2027,-,-"). */
export type EnergyPeriod = { type: 1 | 2 | 3 | 4; date?: undefined } | { date: string; type?: undefined };

export interface EnergyPoint {
  timeX?: string;
  quantity?: unknown;
  dateTime?: string;
}

export interface EnergyTotalRecord {
  quantity?: number;
  list?: EnergyPoint[];
  date?: string;
  price?: number;
  deadline?: string;
}

export interface EnergyRankEntry {
  name: string;
  quantity?: number;
}

export interface DeviceEnergyEntry {
  icon?: string;
  name: string;
  quantity: number;
  increased?: number;
}

export interface EnergyReportRecord {
  monthQuantity?: number;
  averageQuantity?: number;
  monthList?: EnergyPoint[];
  dayList?: EnergyPoint[];
  monthIncreaseTips?: string;
  dayIncreaseTips?: string;
  deviceIncreaseTips?: string;
  deviceRank?: DeviceEnergyEntry[];
  currentMonth?: number;
}

export interface EnergyUsageEntry {
  floor?: string;
  quantity: number;
}

export interface AccountEnergyRecord {
  quantity?: number;
  price?: number;
  floors?: EnergyUsageEntry[];
  rooms?: EnergyUsageEntry[];
  devices?: EnergyUsageEntry[];
}

export interface AirDetectorRecord extends Placed {
  deviceId: Id;
  deviceName?: string;
  icon?: string;
}

export interface AirQualityIndicator {
  name: string;
  text: string;
  unit: string;
  value: number;
  good: number[];
  normal: number[];
  bad: number[];
  /** The legend texts of good, normal and bad joined by ",". */
  feelingsTexts: string;
}

export interface AirQualityPoint {
  timeX?: string;
  value?: unknown;
  dateTime?: string;
}

export interface AirQualityChartResult {
  homePageDeviceId?: Id;
  offline?: boolean;
  devices?: AirDetectorRecord[];
  data?: AirQualityIndicator[];
  list?: AirQualityPoint[];
}

export interface AirQualityConfigRecord {
  id: Id;
  min: number;
  max: number;
  start: number;
  end: number;
  name: string;
  unit: string;
  range1: string;
  range2: string;
  range3: string;
}

export interface HomeApi {
  /** No `result`: the account has no house. */
  houseInfo: Call<object, HouseSummaryRecord | undefined>;
  homeExtend: Call<object, { sceneCount?: number; intelligentCount?: number } | undefined>;
  homeOwnerFeedback: Call<{ result: 0 | 1 }>;
  houseAddress: Call<
    object,
    {
      id: Id;
      name: string;
      city: string | string[];
      address: string;
      longitudeLatitude: string;
      remark?: string;
    }
  >;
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
  natural_classification: Call<{ type?: 1; floor?: number; roomId?: Id }, CategoryAnswer>;
  updateSceneStatus: Call<{ id: Id; status: 1 }>;
  smartActive: Call<{ intelligentId: Id; activited: 0 | 1 }>;
  sceneList: Call<{ page?: number; sceneName?: string; floor?: number; roomId?: Id }, Page<SceneRecord>>;

  energyTotal: Call<EnergyPeriod & { id: Id }, EnergyTotalRecord>;
  /** `ranking`: 1 floors, 2 rooms, 3 devices. */
  energyTotalRanking: Call<EnergyPeriod & { id: Id; ranking: 1 | 2 | 3 }, { list?: EnergyRankEntry[] }>;
  monthEnergyReport: Call<{ houseId: Id }, EnergyReportRecord>;
  energy: Call<{ type: 1 | 2 | 3 | 4 }, AccountEnergyRecord | undefined>;
  getElectricPrice: Call<{ id?: Id }, { maxPrice?: number; minPrice?: number }>;
  elecPriceSetting: Call<{ id?: Id; maxPrice: number; minPrice: number }>;

  airQualityChart: Call<{ type: 1 | 2 | 3 | 4; id: Id; name?: string; deviceId?: Id }, AirQualityChartResult>;
  homePageDevice: Call<{ id: Id; deviceId: Id }>;
  enviromentQuery: Call<{ type: 1; houseId: Id }, { name: string; value: string }[] | undefined>;
  enviromentEdit: Call<{ configs: { key: string; name: string }[]; houseId: Id }>;
  airQualityConfig: Call<{ type: number }, AirQualityConfigRecord>;
  saveAirConfig: Call<{ id: Id; min: number; max: number | undefined }>;
}
