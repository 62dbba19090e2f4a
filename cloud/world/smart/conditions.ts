import type { ConditionOption, SmartCondition } from '../../../src/contract/smart/smart';
import type { Repeat } from '../../../src/utils/repeat';
import { part } from '../part';
import { indicators } from '../measures/air';
import { levels } from '../attributes';
import { isOn } from '../time/calendar';
import { find, type Device, type Happening, type House } from '../house';
import { kinds, type Attributes } from '../kinds';
import { skies, sunTimes, weatherAt } from '../measures/outdoors';
import { dayFrom } from '../time/periods';

/*
 * The id of a condition says what it asks: "status=1", or "temperature>" with the value that people choose.
 */

const steps = (from: number, to: number, step: number) =>
  Array.from({ length: Math.floor((to - from) / step + 1e-9) + 1 }, (_, index) =>
    Number((from + index * step).toFixed(3)),
  );

const compared = (key: string, conditionText: string, conditionUnit: string, value: number[]) =>
  [
    ['>', '高于'],
    ['<', '低于'],
  ].map(([sign, title]) => ({ conditionId: key + sign, conditionText, title, value, conditionUnit }));

const tenth = ([from, to]: readonly [number, number]) => 10 ** Math.floor(Math.log10((to - from) / 10));

/** The two states that an automation can distinguish, for devices that have just two. */
function states({ type }: Device): [id: string, text: string][] {
  const { state, power = 'status', item, motor, text, fault } = kinds[type];
  if (motor) {
    const [position] = motor.positions;
    return [
      [`${position}=${motor.open}`, '完全打开'],
      [`${position}=${100 - motor.open}`, '完全关闭'],
    ];
  }
  const either = (key: string, on: string, off: string): [string, string][] => [
    [`${key}=1`, on],
    [`${key}=0`, off],
  ];
  if (type === 'door') return either('status', '已开锁', '已上锁');
  if (item !== 'label') return item && power in state ? either(power, '打开', '关闭') : [];
  const [key, usual] = Object.entries(state)[0];
  const [on, off] = [1, 0].map((value) => {
    const then = { ...state, [key]: value };
    return fault?.(then) ? '报警' : (text?.(then) ?? '');
  });
  return on === off || usual !== 0 ? [] : either(key, on, off);
}

/** The conditions that automations can have on a device. */
export function conditionsOf(device: Device): ConditionOption[] {
  const { range = {} } = kinds[device.type];
  const numbers = Object.keys(device.state).flatMap((key) => {
    const indicator = indicators[key];
    if (levels[key] && range[key]) {
      const [text, unit, step] = levels[key];
      return compared(key, text, unit, steps(...range[key], step));
    }
    if (!indicator) return [];
    const { text, unit, scale } = indicator;
    return compared(key, text, unit, steps(...scale, tenth(scale)));
  });
  const either = states(device).map(([conditionId, title]) => ({
    conditionId,
    conditionText: '状态为',
    title,
  }));
  return [...either, ...numbers];
}

const minutes = [10, 30, 60];

/** The conditions on the weather and the sun, by type. */
export const outdoorConditions: Record<number, ConditionOption[]> = {
  10: [
    { conditionId: 'sky=', conditionText: '天气', title: '是', value: Object.keys(skies) },
    { conditionId: 'sky!', conditionText: '天气', title: '不是', value: Object.keys(skies) },
  ],
  11: [
    ['sunrise', '日出'],
    ['sunset', '日落'],
  ].flatMap(([key, conditionText]) => [
    { conditionId: `${key}+0`, conditionText, title: '时' },
    { conditionId: `${key}-`, conditionText, title: '前', value: minutes, conditionUnit: '分钟' },
    { conditionId: `${key}+`, conditionText, title: '后', value: minutes, conditionUnit: '分钟' },
  ]),
  13: compared('temperature', '温度', '℃', steps(-10, 40, 1)),
  14: compared('humidity', '湿度', '%', steps(10, 90, 10)),
  15: compared('PM2_5', 'PM2.5', 'μg/m³', steps(25, 300, 25)),
};

/** Splits an id into its parts. If it has no value of its own, the chosen one is used. */
function partsOf({ conditionId, conditionValue = '' }: SmartCondition) {
  const [, key = '', sign = '', own = ''] = /^(\w+)([=!<>+-])(.*)$/.exec(String(conditionId)) ?? [];
  return { key, sign, value: own || String(conditionValue) };
}

function compares(readings: object, condition: SmartCondition) {
  const { key, sign, value } = partsOf(condition);
  const reading = (readings as Attributes)[key];
  if (reading === undefined) return false;
  if (sign === '>') return Number(reading) > Number(value);
  if (sign === '<') return Number(reading) < Number(value);
  return (String(Number(reading) || reading) === value) === (sign === '=');
}

const minuteOf = (time: number) => Math.floor(time / 60_000);
const isThisMinute = (time: number, now: number) => minuteOf(time) === minuteOf(now);

/** A condition that happens only once (type 1) may do so on any day: the next time counts. */
const repeats = ({ type, cyclic = '' }: SmartCondition, day: number) =>
  Number(type) === 1 || isOn({ type: Number(type) as Repeat['type'], cyclic }, day);

/** A period that ends the next day belongs to the day on which it begins. */
function isWithin(period: SmartCondition, now: number) {
  if (Number(period.wholeDay)) return repeats(period, now);
  const [startTime, endTime] = [period.startTime || '00:00', period.endTime || '24:00'];
  const time = new Date(now).toTimeString().slice(0, 5);
  if (startTime < endTime) return time >= startTime && time < endTime && repeats(period, now);
  return (time >= startTime && repeats(period, now)) || (time < endTime && repeats(period, dayFrom(now, -1)));
}

/** The time of day at which a condition by the clock or the sun comes true; undefined for all others. */
export function momentOf(house: House, condition: SmartCondition, day: number): number | undefined {
  const type = Number(condition.conditionType);
  if (type === 3) return new Date(day).setHours(Number(condition.hour), Number(condition.minute), 0, 0);
  if (type !== 11) return undefined;
  const { key, sign, value } = partsOf(condition);
  const time = sunTimes(house, day)[key as 'sunrise' | 'sunset'];
  return minuteOf(time + (sign === '-' ? -1 : 1) * Number(value) * 60_000) * 60_000;
}

/** When a scene last ran, by its id. */
export const runsOf = part((_house: House) => new Map<number, number>());

/** Momentary conditions, such as a scene that has run, hold for a minute, so that others can come true with them. */
export function holds(house: House, condition: SmartCondition): boolean {
  const now = house.cloud.now();
  const type = Number(condition.conditionType);
  switch (type) {
    case 1:
      return isWithin(condition, now);
    case 3:
    case 11: {
      const isDue = type === 11 || (Number(condition.status ?? 1) === 1 && repeats(condition, now));
      return isDue && isThisMinute(momentOf(house, condition, now)!, now);
    }
    case 4: {
      const device = find(house.devices, condition.deviceId);
      return Boolean(device) && compares(device!.state, condition);
    }
    case 5:
      return isThisMinute(runsOf(house).get(Number(condition.businessId)) ?? 0, now);
    default:
      return compares(weatherAt(house), condition);
  }
}

/** Whether this event has made the condition true. */
export function comesTrue(house: House, condition: SmartCondition, event: Happening): boolean {
  const type = Number(condition.conditionType);
  if ('scene' in event) return type === 5 && Number(condition.businessId) === event.scene;
  if ('moment' in event) return condition === event.moment && holds(house, condition);
  if ('device' in event) {
    const isAsked = type === 4 && Number(condition.deviceId) === event.device.id;
    return isAsked && holds(house, condition) && !compares(event.before, condition);
  }
  return type >= 10 && type !== 11 && holds(house, condition) && !compares(event.weather, condition);
}
