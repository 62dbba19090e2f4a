import type { BodyOf } from '../../../src/contract';
import type { MergeDeviceStatus } from '../../../src/contract/device/device';
import type { MonitorConfig } from '../../../src/contract/house/home';
import type {
  AirQualityChartResult,
  AirQualityConfigRecord,
  AirQualityIndicator,
} from '../../../src/contract/report/air';
import type { RoomEnvironmentStatus } from '../../../src/contract/house/room';
import { part } from '../part';
import { areaText, find, type Device, type House, type Room } from '../house';
import { newsOf } from '../journal';
import { kinds } from '../kinds';
import { dayFrom, periodOf, pointsOf, timeText, type Point } from '../time/periods';
import { noise } from '../random';
import { drawnAs, picture } from '../records';
import { settingsOf } from '../settings';

interface Indicator {
  /** Its number in the settings of the ranges. */
  type: number;
  text: string;
  unit: string;
  scale: readonly [number, number];
  /** The middle range. */
  bounds: readonly [number, number];
  /** Names of the lower, the middle and the upper range. */
  feelings: readonly [string, string, string];
  /** The middle range is good; otherwise the lower one is. */
  goodInside?: boolean;
  digits: number;
  /** Advice for readings that are too low, and for those that are too high. */
  advice: readonly [string, string];
  /** From the day's lowest reading to its highest, which comes in the afternoon or while people cook. */
  swing: number;
  peak: 'sun' | 'cooking';
}

const pollutant = {
  feelings: ['优', '良', '差'],
  advice: ['', '建议开窗通风半小时，或打开新风至中速。'],
  peak: 'cooking',
} as const;

/** By the name of the detectors' attribute. */
export const indicators: Record<string, Indicator> = {
  temperature: {
    type: 1,
    text: '温度',
    unit: '℃',
    scale: [0, 40],
    bounds: [18, 27],
    feelings: ['偏冷', '舒适', '偏热'],
    goodInside: true,
    digits: 1,
    advice: ['温度偏低，建议打开空调制热或地暖。', '温度偏高，建议打开空调制冷。'],
    swing: 3,
    peak: 'sun',
  },
  humidity: {
    type: 2,
    text: '湿度',
    unit: '%',
    scale: [0, 100],
    bounds: [40, 65],
    feelings: ['干燥', '舒适', '潮湿'],
    goodInside: true,
    digits: 0,
    advice: ['空气干燥，建议打开加湿器。', '湿度偏高，建议打开除湿机。'],
    swing: -9,
    peak: 'sun',
  },
  PM2_5: {
    type: 3,
    text: 'PM2.5',
    unit: 'μg/m³',
    scale: [0, 100],
    bounds: [35, 75],
    digits: 0,
    swing: 68,
    ...pollutant,
  },
  CH2O: {
    type: 5,
    text: '甲醛',
    unit: 'mg/m³',
    scale: [0, 0.15],
    bounds: [0.08, 0.1],
    digits: 3,
    swing: 0.02,
    ...pollutant,
  },
  CO2: {
    type: 4,
    text: 'CO₂',
    unit: 'ppm',
    scale: [400, 2000],
    bounds: [1000, 1500],
    digits: 0,
    swing: 460,
    ...pollutant,
  },
  TVOC: {
    type: 6,
    text: 'TVOC',
    unit: 'mg/m³',
    scale: [0, 1],
    bounds: [0.5, 0.6],
    digits: 2,
    swing: 0.3,
    ...pollutant,
  },
  noise: {
    type: 7,
    text: '噪音',
    unit: 'dB',
    scale: [0, 100],
    bounds: [50, 65],
    digits: 0,
    swing: 18,
    ...pollutant,
    advice: ['', '环境嘈杂，建议关上门窗。'],
  },
};

/** The indicators that the home page can show, in the app's form. */
export const monitors: MonitorConfig[] = Object.entries(indicators).map(([key, { text, unit }]) => ({
  name: text,
  value: key,
  remark: key,
  unit: key === 'PM2_5' ? '' : unit,
}));

interface Air {
  /** The id of the detector on the home page, and the keys of the indicators shown there. */
  detector?: number;
  monitors: string[];
  /** Bounds that people chose for an indicator, by its key. */
  ranges: Record<string, { min: number; max?: number }>;
}

export const airOf = part((house: House): Air => {
  const detector = house.devices.find(({ name }) => name === '空气检测仪')?.id;
  return { detector, monitors: ['temperature', 'humidity'], ranges: {} };
});

export const detectors = (house: House) =>
  house.devices.filter(({ type, hidden }) => kinds[type].category === 'SENSOR' && !hidden);

/** The indicators that a device measures and that nobody has disabled. */
export const indicatorsOf = (device: Device) =>
  Object.keys(device.state).filter(
    (key) => key in indicators && !settingsOf(device).disabledAttributes.includes(key),
  );

/** The names of the indicators, by key. */
export const indicatorTexts: Partial<Record<string, string>> = Object.fromEntries(
  Object.entries(indicators).map(([key, { text }]) => [key, text]),
);

/** A detector's readings for the home page, rounded a little more than elsewhere; none while it is offline. */
export function readings(detector: Device) {
  return Object.fromEntries(
    (detector.online ? indicatorsOf(detector) : []).map((key) => [
      key,
      Number(Number(detector.state[key]).toFixed(Math.max(0, indicators[key].digits - 1))),
    ]),
  );
}

/** When the device last measured: now, unless the journal says that it went offline. */
const measuredUntil = (house: House, { id, online }: Device) =>
  (!online && newsOf(house).findLast(({ ids }) => ids.includes(id))?.at) || house.cloud.now();

/** The share of the daily swing, from 0 to 1, by the hour. */
const course = {
  sun: (hours: number) => (1 + Math.cos(((hours - 15) / 12) * Math.PI)) / 2,
  cooking: (hours: number) => Math.exp(-(((hours - 18.5) / 1.6) ** 2)),
};

const hour = 3_600_000;

/** The last reading plus the day's usual swing, which fades out over the hours before it. */
function readingAt(device: Device, key: string, time: number, last: number) {
  const { type, peak, swing, scale, digits } = indicators[key];
  const ago = (last - time) / hour;
  const unsteady = (ago > 30 ? 0.5 : 0.12) * (noise(device.id, type, Math.floor(time / hour)) - 0.5);
  const risen = swing * (course[peak](new Date(time).getHours()) + unsteady) * Math.min(1, ago / 6);
  return Number(Math.min(scale[1], Math.max(scale[0], Number(device.state[key]) + risen)).toFixed(digits));
}

/** A rating whose ranges all have both ends. */
type Rated = AirQualityIndicator & Record<'good' | 'normal' | 'bad', number[]>;

function indicatorOf(house: House, device: Device, key: string): Rated {
  const { text, unit, scale, bounds, feelings, goodInside } = indicators[key];
  const { min = bounds[0], max = bounds[1] } = airOf(house).ranges[key] ?? {};
  const ranges = [
    [scale[0], min],
    [min, Math.max(min, max)],
    [Math.max(min, max), scale[1]],
  ];
  const order = goodInside ? [1, 2, 0] : [0, 1, 2];
  const [good, normal, bad] = order.map((index) => ranges[index]) as [number[], number[], number[]];
  const feelingsTexts = order.map((index) => feelings[index]).join(',');
  return { name: key, text, unit, value: Number(device.state[key]), good, normal, bad, feelingsTexts };
}

export function airChart(
  house: House,
  { type, name, deviceId = airOf(house).detector }: Omit<BodyOf<'airQualityChart'>, 'id'>,
  origin: string,
): AirQualityChartResult {
  const now = house.cloud.now();
  const found = detectors(house);
  const device = find(found, deviceId);
  const keys = device ? indicatorsOf(device) : [];
  const key = keys.find((key) => key === name) ?? keys[0];
  // A day means the last 24 hours, since at breakfast today's hours say little.
  const thisHour = now - (now % hour);
  const points =
    type === 1 ? pointsOf('hour', thisHour - 23 * hour, now + 1) : periodOf({ type }, now).points;
  const until = device ? measuredUntil(house, device) : now;
  const measuredAt = (from: number) => (type === 1 ? from : Math.min(from + 12 * hour, until));
  return {
    homePageDeviceId: airOf(house).detector,
    offline: !device?.online,
    devices: found.map((detector) => ({
      deviceId: detector.id,
      deviceName: detector.name,
      roomName: detector.room.name,
      floorText: areaText(detector.room),
      icon: picture(origin, drawnAs(detector), 'both'),
    })),
    data: device ? keys.map((key) => indicatorOf(house, device, key)) : [],
    list: points.flatMap(({ from, to, timeX, dateTime }) =>
      device && key && from <= until && to > (device.since ?? 0)
        ? { timeX, dateTime, value: readingAt(device, key, measuredAt(from), until) }
        : [],
    ),
  };
}

/** The colours for good, fair and bad. */
const ratings = ['#46BDA5', '#FFAE2B', '#FD364B'];

/** 0 is the best range, 2 the worst. */
const ratingOf = ({ value, good, normal, bad }: Rated) =>
  [good, normal, bad].findIndex(([min, max]) => value >= min && value <= max);

/** The fields in which a room's page expects each indicator. */
const roomFields = {
  temperature: ['temperature', 'temperature_label'],
  humidity: ['humidity', 'humidity_label'],
  PM2_5: ['PM2_5_text', 'PM2_5_label'],
  CH2O: ['CH2O_NH3_text', 'CH2O_NH3_label'],
  CO2: ['CO2_text'],
} as const;

/** The readings of a detector in this room, if there is one. */
export function roomAir(house: House, room: Room): RoomEnvironmentStatus {
  const detector = detectors(house).find((device) => device.room === room && device.online);
  const fields = Object.entries(roomFields).flatMap(([key, [name, label]]) => {
    if (!detector || !(key in detector.state)) return [];
    const rated = indicatorOf(house, detector, key);
    const value = name.endsWith('_text') ? String(rated.value) : rated.value;
    return [[name, value], ...(label ? [[label, String(ratingOf(rated) + 1)]] : [])];
  });
  return Object.fromEntries(fields);
}

/** A detector's last readings, rated by the ranges that the house has chosen. */
export function airStatus(house: House, device: Device): MergeDeviceStatus {
  const rated = indicatorsOf(device).map((key) => {
    const indicator = indicatorOf(house, device, key);
    const { text: name, value, unit, good, feelingsTexts } = indicator;
    const rating = ratingOf(indicator);
    const reading = {
      name,
      value,
      unit,
      desc: feelingsTexts.split(',').at(rating),
      color: ratings.at(rating),
    };
    return { reading, advice: rating && indicators[key].advice[value > good[1] ? 1 : 0] };
  });
  return {
    airQualityList: rated.map(({ reading }) => reading),
    advise: [...new Set(rated.flatMap(({ advice }) => advice || []))],
    isOnline: device.online,
    timestamp: timeText(measuredUntil(house, device), 5).slice('2027-'.length),
  };
}

/** The fields of a history point, with the indicators that they hold. */
const historyFields = {
  pm25: 'PM2_5',
  temperature: 'temperature',
  humidity: 'humidity',
  tvoc: 'TVOC',
  co2: 'CO2',
};

/** For detectors that keep their own history: the air now, by the hour and by the day. */
export function airHistory(house: House, device: Device) {
  const now = house.cloud.now();
  const { airQualityList, advise } = airStatus(house, device);
  const measured = (points: Point[], hours: number) =>
    points.map(({ from, timeX, dateTime }) => {
      const at = Math.min(from + hours * hour, now);
      const values = Object.entries(historyFields).map(([name, key]) => [
        name,
        readingAt(device, key, at, now),
      ]);
      return { timeX, dateTime, ...Object.fromEntries(values) };
    });
  const thisHour = now - (now % hour);
  return {
    zigbeeAirQualityData: airQualityList,
    proposedMeasures: advise,
    airQualityZigbeeListOuts24: measured(pointsOf('hour', thisHour - 23 * hour, now + 1), 0),
    airQualityZigbeeListOuts30: measured(pointsOf('day', dayFrom(now, -29), now + 1), 12),
  };
}

export const indicatorByType = (type: unknown) =>
  Object.entries(indicators).find(([, indicator]) => indicator.type === Number(type));

/** Formaldehyde (type 5) has a single bound. */
export function airConfig(house: House, type: number): AirQualityConfigRecord | undefined {
  const found = indicatorByType(type);
  if (!found) return undefined;
  const [key, { text, unit, scale, bounds, feelings }] = found;
  const { min = bounds[0], max = bounds[1] } = airOf(house).ranges[key] ?? {};
  const [range1, range2, range3] = feelings;
  const [start, end] = scale;
  return { id: type, name: text, unit, start, end, min, max: type === 5 ? 0 : max, range1, range2, range3 };
}
