import type { ExecuteAttribute } from '../../src/contract/smart/actions';
import type { Device } from './house';
import { kinds } from './kinds';
import { locks } from './kinds/locks';

/** What people call the attributes that have a range, with their unit and the step between two choices. */
export const levels: Record<string, [text: string, unit: string, step: number]> = {
  light: ['亮度', '%', 10],
  cct: ['色温', '%', 10],
  volume: ['音量', '%', 10],
  temperature: ['温度', '°C', 1],
  set_temp: ['温度', '°C', 1],
  setTem: ['温度', '°C', 1],
  set_Hum: ['湿度', '%', 5],
  speed: ['风速', '档', 1],
  angle: ['角度', '°', 45],
};

const colours = [
  ['#FFB340', '暖黄'],
  ['#FFFFFF', '白色'],
  ['#FF5A5A', '红色'],
  ['#3DC977', '绿色'],
  ['#4A84FF', '蓝色'],
  ['#9B6CFF', '紫色'],
].map(([id, text]) => ({ id, text }));

const choices = (...texts: [id: number, text: string][]) => texts.map(([id, text]) => ({ id, text }));

/** Doors are only opened by somebody who is there, never later by a timer or an automation. */
export const canWait = ({ type }: Device) => !(type in locks);

/** What scenes, automations and timers can set. Values in `known` are offered even between two steps. */
export function attributesOf(
  { type, state, undimmed }: Device,
  ...known: Record<string, unknown>[]
): ExecuteAttribute[] {
  const { power = 'status', item, motor, range = {} } = kinds[type];
  const attributes: ExecuteAttribute[] = [];
  if (motor) {
    const value = choices([1, '打开'], [2, '关闭'], [3, '暂停']);
    attributes.push({ text: '动作', executeKey: motor.command, value });
  } else if (power in state && item && item !== 'label') {
    attributes.push({ text: '开关', executeKey: power, value: choices([1, '打开'], [0, '关闭']) });
  }
  for (const [executeKey, [min, max]] of undimmed || !item ? [] : Object.entries(range)) {
    if (!(executeKey in levels && executeKey in state)) continue;
    const [text, unit, usualStep] = levels[executeKey];
    const step = usualStep * 2 > max - min ? 1 : usualStep;
    const count = Math.floor((max - min) / step) + 1;
    const steps = Array.from({ length: count }, (_, index) => min + index * step);
    const others = known
      .map((values) => Number(values[executeKey]))
      .filter((each) => each >= min && each <= max);
    const value = [...new Set([...steps, ...others])]
      .sort((a, b) => a - b)
      // A lamp at 0 % is off.
      .filter((level) => level || executeKey !== 'light')
      .map((id) => ({ id, text: `${id}${unit}` }));
    attributes.push({ text, executeKey, value });
  }
  const named: ExecuteAttribute[] = attributes.map((attribute) => ({ ...attribute, attrubuteName: type }));
  const colour = { text: '颜色', executeKey: 'color', attrubuteName: 'color-light', value: colours };
  return 'color' in state ? [...named, colour] : named;
}
