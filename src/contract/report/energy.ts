/*
 * Types the energy requests and merges them into `CloudApi`, from which `BodyOf` and `ResultOf`
 * look up bodies and results by key. Totals and rankings share `EnergyPeriod`, so one chosen
 * period can drive both, while `energy` takes only a current period.
 */
import type { Call, Id } from '../call';

/** Either the current period (1 day, 2 week, 3 month, 4 year) or a chosen one ("2027,3,14", "2027,3,-", "2027,-,-"). */
export type EnergyPeriod = { type: 1 | 2 | 3 | 4; date?: undefined } | { date: string; type?: undefined };

/**
 * `quantity` is unknown, so it must be narrowed to a number before any arithmetic.
 */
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

/**
 * One shape serves floors, rooms and devices; `floor` may be missing in each.
 */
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

export interface EnergyApi {
  /**
   * The body needs exactly one of `type` and `date`: `{ id: 5, date: "2027,3,-" }` compiles, but
   * adding `type: 3` doesn't.
   */
  energyTotal: Call<EnergyPeriod & { id: Id }, EnergyTotalRecord>;
  /** `ranking`: 1 floors, 2 rooms, 3 devices. */
  energyTotalRanking: Call<EnergyPeriod & { id: Id; ranking: 1 | 2 | 3 }, { list?: EnergyRankEntry[] }>;
  monthEnergyReport: Call<{ houseId: Id }, EnergyReportRecord>;
  energy: Call<{ type: 1 | 2 | 3 | 4 }, AccountEnergyRecord | undefined>;
  getElectricPrice: Call<{ id?: Id }, { maxPrice?: number; minPrice?: number }>;
  elecPriceSetting: Call<{ id?: Id; maxPrice: number; minPrice: number }>;
}

/**
 * A key that another subject declares with a different type stops compilation here.
 */
declare module '..' {
  interface CloudApi extends EnergyApi {}
}
