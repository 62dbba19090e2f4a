import { CustomPicker, type WheelEntry } from './overlays';

const none: WheelEntry = { text: '-', next: [{ text: '-' }] };

const count = (last: number, unit: string) =>
  Array.from({ length: last }, (_, index): WheelEntry => ({ text: `${index + 1}${unit}` }));

/** Years, months and days up to today; "-" stands for all of them. */
export function dateTree(years: number, today = new Date()): WheelEntry[] {
  const thisYear = today.getFullYear();
  return Array.from({ length: years }, (_, index) => {
    const year = thisYear - years + 1 + index;
    const months = count(year === thisYear ? today.getMonth() + 1 : 12, '月').map((month, position) => {
      const isThisMonth = year === thisYear && position === today.getMonth();
      const days = isThisMonth ? today.getDate() : new Date(year, position + 1, 0).getDate();
      return { ...month, next: [{ text: '-' }, ...count(days, '日')] };
    });
    return { text: `${year}年`, next: [none, ...months] };
  });
}

/** A day, month or year as it was picked: "2027年", "3月", "-". */
export type PickedDate = string[];

export async function pickDate(years: number, before?: PickedDate): Promise<PickedDate | undefined> {
  const now = new Date();
  const today = [`${now.getFullYear()}年`, `${now.getMonth() + 1}月`, `${now.getDate()}日`];
  const choice = await CustomPicker.open({
    title: '选择日期',
    columns: { tree: dateTree(years, now) },
    selected: before ?? today,
  });
  return choice?.texts;
}

/** As requests name it: "2027,3,-". */
export const dateOf = (picked: PickedDate) => picked.join().replace(/[一-龥]/g, '');

/** The same as people read it: "2027年3月". A day fills two lines of a card, and breaks after its year. */
export const dateText = (date: string) =>
  date
    .split(',')
    .map((part, index) => (part === '-' ? '' : part + '年月日'[index]))
    .join('')
    .replace(/年(?=.*日)/, '年\n');
