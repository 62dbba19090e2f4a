import type { RepeatType } from '../contract/smart/timer';
import { ChangeNumToWeek } from './timeLabels';

export interface Repeat {
  type: RepeatType;
  /** Chosen weekdays, "1" for Sunday to "7" for Saturday, sorted and joined by ",". */
  cyclic: string;
}

export const repeats: { text: string; type: RepeatType }[] = [
  { text: '一次', type: 1 },
  { text: '每天', type: 2 },
  { text: '工作日', type: 3 },
  { text: '法定节假日', type: 4 },
  { text: '自定义', type: 5 },
];

export const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'].map((text, index) => ({
  text,
  code: String(index + 1),
}));

/** Reads a stored repeat, whose `cyclic` may be a number or unsorted. */
export const readRepeat = (stored: { type?: unknown; cyclic?: unknown }, byDefault: RepeatType): Repeat => ({
  type: (Number(stored.type) || byDefault) as RepeatType,
  cyclic: String(stored.cyclic ?? '')
    .split(',')
    .sort()
    .join(),
});

export const repeatText = ({ type, cyclic }: Partial<Repeat>) =>
  Number(type) === 5 ? ChangeNumToWeek(cyclic) : repeats.find((repeat) => repeat.type === Number(type))?.text;
