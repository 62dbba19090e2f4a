import { houseDay } from './timeLabels';
import { chooseDate } from './choose';

/** Asks for a day, month or year up to today. Returns it as requests take it: "2027,3,-". */
export async function pickDate(years: number, before?: string): Promise<string | undefined> {
  const today = houseDay().split('-').map(Number);
  const [year, month, day] = today;
  const [from, to] = [new Date(year - years + 1, 0), new Date(year, month - 1, day)];
  const picked = await chooseDate({ from, to, isOpen: true }, before?.split(',') ?? today);
  return picked?.join();
}

/** Such a date for people: "2027年3月". A full date breaks after the year, since it needs two lines of a card. */
export const dateText = (date: string) =>
  date
    .split(',')
    .map((part, index) => (part === '-' ? '' : part + '年月日'[index]))
    .join('')
    .replace(/年(?=.*日)/, '年\n');
