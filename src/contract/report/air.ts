import type { Call, Id, Places } from '../call';
import type { Placed } from '../places';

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
  /** The range that counts as good. If an end is missing, the range goes to the edge of the chart. */
  good: Places<number>;
  normal: Places<number>;
  bad: Places<number>;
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

export interface AirApi {
  airQualityChart: Call<{ type: 1 | 2 | 3 | 4; id: Id; name?: string; deviceId?: Id }, AirQualityChartResult>;
  homePageDevice: Call<{ id: Id; deviceId: Id }>;
  enviromentQuery: Call<{ type: 1; houseId: Id }, { name: string; value: string }[] | undefined>;
  enviromentEdit: Call<{ configs: { key: string; name: string }[]; houseId: Id }>;
  airQualityConfig: Call<{ type: number }, AirQualityConfigRecord>;
  saveAirConfig: Call<{ id: Id; min: number; max: number | undefined }>;
}

declare module '..' {
  interface CloudApi extends AirApi {}
}
