/*
 * Lists the timers that only a live world adds to the first house; a row without `set` runs a
 * scene, not a device.
 */
import type { TimerRow } from './furnish';

export const timers: TimerRow[] = [
  { time: '07:00', type: 3, name: '清晨唤醒与窗帘慢开' },
  { time: '22:30', type: 2, name: '晚安', off: true },
  { time: '08:30', type: 4, name: '主卧遮光帘', set: { number: 1 } },
  { time: '12:15', type: 5, cyclic: '2,4,6', name: '全屋新风', set: { status: 1 } },
  { time: '18:45', type: 2, name: '阳台壁灯', set: { status: 1 } },
  { time: '23:00', type: 2, name: '阳台壁灯', set: { status: 0 } },
];
