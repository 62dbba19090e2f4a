import { CustomPicker, type WheelEntry } from './overlays';

/** Entries whose texts say their values: "1月", "2月" … */
export const numberEntries = (from: number, to: number, unit = ''): WheelEntry<number>[] =>
  Array.from({ length: Math.max(to - from + 1, 0) }, (_, index) => ({
    text: `${from + index}${unit}`,
    value: from + index,
  }));

/** Asks on one wheel. Returns the value of the chosen entry. */
export async function chooseOne<Value extends string | number>(
  title: string,
  entries: WheelEntry<Value>[],
  selected?: unknown,
) {
  const choice = await CustomPicker.open({ title, columns: [entries], selected: [selected] });
  return choice?.values[0];
}

const twoDigits = (count: number) =>
  Array.from({ length: count }, (_, number) => String(number).padStart(2, '0')).map((text) => ({
    text,
    value: text,
  }));

export const timeColumns: [WheelEntry<string>[], WheelEntry<string>[]] = [twoDigits(24), twoDigits(60)];

/** A time of day as "HH:mm". */
export async function chooseTime(title: string, selected: string): Promise<string | undefined> {
  const choice = await CustomPicker.open({ title, columns: timeColumns, selected: selected.split(':') });
  return choice?.values.join(':');
}

/** "1分30秒", and without minutes "45秒". */
export const delayText = (seconds: number) =>
  (seconds < 60 ? '' : `${Math.floor(seconds / 60)}分`) + `${seconds % 60}秒`;

/** Asks for minutes and seconds on two wheels. Returns seconds. */
export async function chooseDelay(seconds: number, { maxMinutes = 59 } = {}) {
  const choice = await CustomPicker.open<[number, number]>({
    title: '选择延迟时长',
    columns: [numberEntries(0, maxMinutes, '分'), numberEntries(0, 59, '秒')],
    selected: [Math.floor(seconds / 60), seconds % 60],
  });
  return choice && choice.values[0] * 60 + choice.values[1];
}

interface DateRange {
  from: Date;
  to: Date;
  /** Adds "-", which stands for all days of a month or all months of a year. */
  isOpen?: boolean;
}

export function dateTree({ from, to, isOpen }: DateRange): WheelEntry[] {
  const all = isOpen ? [{ text: '-', value: '-' }] : [];
  const days = (year: number, month: number) => {
    const isIn = (date: Date) => date.getFullYear() === year && date.getMonth() === month - 1;
    const last = isIn(to) ? to.getDate() : new Date(year, month, 0).getDate();
    return [...all, ...numberEntries(isIn(from) ? from.getDate() : 1, last, '日')];
  };
  return numberEntries(from.getFullYear(), to.getFullYear(), '年').map((year) => {
    const first = year.value === from.getFullYear() ? from.getMonth() + 1 : 1;
    const last = year.value === to.getFullYear() ? to.getMonth() + 1 : 12;
    const months = numberEntries(first, last, '月').map((month) => ({
      ...month,
      next: days(year.value, month.value),
    }));
    return { ...year, next: [...all.map((entry) => ({ ...entry, next: all })), ...months] };
  });
}

/** Year, month and day. */
export async function chooseDate(range: DateRange, selected: unknown[]) {
  const choice = await CustomPicker.open<(number | '-')[]>({
    title: '选择日期',
    columns: { tree: dateTree(range) },
    selected,
  });
  return choice?.values;
}
