import type { ExecuteAttribute } from '../../src/network/contract/actions';
import type { Device } from './house';
import { kinds } from './kinds';

/** What people call the attributes that have a range, with their unit and the step between two choices. */
const levels: Record<string, [text: string, unit: string, step: number]> = {
  light: ['亮度', '%', 10],
  cct: ['色温', '%', 10],
  volume: ['音量', '%', 10],
  temperature: ['温度', '°C', 1],
  set_temp: ['温度', '°C', 1],
  setTem: ['温度', '°C', 1],
  set_Hum: ['湿度', '%', 5],
};

const choices = (...texts: [id: number, text: string][]) => texts.map(([id, text]) => ({ id, text }));

/** What scenes, automations and timers can set of a device. */
export function attributesOf({ type, state, undimmed }: Device): ExecuteAttribute[] {
  const { power = 'status', item, motor, range = {} } = kinds[type];
  const attributes: ExecuteAttribute[] = [];
  if (motor) {
    const value = choices([1, '打开'], [2, '关闭'], [3, '暂停']);
    attributes.push({ text: '动作', executeKey: motor.command, value });
  } else if (power in state && item && item !== 'label') {
    attributes.push({ text: '开关', executeKey: power, value: choices([1, '打开'], [0, '关闭']) });
  }
  for (const [executeKey, [min, max]] of undimmed ? [] : Object.entries(range)) {
    if (!(executeKey in levels && executeKey in state)) continue;
    const [text, unit, step] = levels[executeKey];
    const count = Math.floor((max - min) / step) + 1;
    const value = Array.from({ length: count }, (_, index) => min + index * step)
      // A lamp at 0 % is off.
      .filter((level) => level || executeKey !== 'light')
      .map((id) => ({ id, text: `${id}${unit}` }));
    attributes.push({ text, executeKey, value });
  }
  return attributes.map((attribute) => ({ ...attribute, attrubuteName: type }));
}
