import { chooseDate } from './choose';

/** A day, month or year up to today, as requests name it: "2027,3,-". */
export async function pickDate(years: number, before?: string): Promise<string | undefined> {
  const to = new Date();
  const from = new Date(to.getFullYear() - years + 1, 0);
  const today = [to.getFullYear(), to.getMonth() + 1, to.getDate()];
  const picked = await chooseDate({ from, to, isOpen: true }, before?.split(',') ?? today);
  return picked?.join();
}

/** The same as people read it: "2027年3月". A day fills two lines of a card, and breaks after its year. */
export const dateText = (date: string) =>
  date
    .split(',')
    .map((part, index) => (part === '-' ? '' : part + '年月日'[index]))
    .join('')
    .replace(/年(?=.*日)/, '年\n');
