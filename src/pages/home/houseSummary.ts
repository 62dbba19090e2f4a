import type { Id } from '../../contract/call';
import type { HouseSummaryRecord } from '../../contract/house/home';
import { numberOf } from '../../utils/json';

/** A value of the environment bar; `tag` is the parameter's key. */
export interface MonitorItem {
  name: string;
  tag: string;
  value: string;
}

/** What the dashboard shows of a house. */
export interface HouseSummary {
  id: Id;
  name: string;
  weather?: { district: string; text: string; day?: string; night?: string };
  monitorList: MonitorItem[];
  /** The room in which the air is measured. */
  airRoom?: string;
  /** kWh. */
  totalEnergyDay: number;
  cameraCount: number;
}

/** Shortens "浙江省杭州市滨江区" to "滨江区". */
function shortDistrict(district: string): string {
  return district.slice(district.indexOf('市') + 1) || district;
}

/** Throws when the record's `status` cannot be read. */
export function summaryOf(house: HouseSummaryRecord): HouseSummary {
  const air: Record<string, unknown> = JSON.parse(house.status || '{}') ?? {};
  const { district, weather } = house;
  return {
    id: house.id,
    name: house.name,
    weather:
      district && weather
        ? {
            district: shortDistrict(district),
            text: weather,
            day: house.weatherIconDay,
            night: house.weatherIconNight,
          }
        : undefined,
    monitorList: (house.monitorConfigList ?? []).map(({ name, value, remark, unit }) => ({
      name,
      tag: value,
      value: air[remark] == null ? '-' : `${air[remark]}${unit ?? ''}`,
    })),
    airRoom: house.homePageDeviceRoom,
    totalEnergyDay: numberOf(house.totalEnergyDay) ?? 0,
    cameraCount: house.cameraCount ?? 0,
  };
}
