import type { Repeat } from '../../../src/utils/repeat';
import { timeText } from './periods';

/** Holidays, and weekend days worked in exchange. Years not announced yet have only the days fixed by law. */
const years: Record<string, { off: string; worked?: string }> = {
  2025: {
    off: '01-01 01-28~02-04 04-04~04-06 05-01~05-05 05-31~06-02 10-01~10-08',
    worked: '01-26 02-08 04-27 09-28 10-11',
  },
  2026: {
    off: '01-01~01-03 02-15~02-23 04-04~04-06 05-01~05-05 06-19~06-21 09-25~09-27 10-01~10-07',
    worked: '01-04 02-14 02-28 05-09 09-20 10-10',
  },
  2027: { off: '01-01 02-05~02-08 04-05 05-01~05-02 06-09 09-15 10-01~10-03' },
  2028: { off: '01-01 01-25~01-28 04-04 05-01~05-02 05-28 10-01~10-04' },
  2029: { off: '01-01 02-12~02-15 04-04 05-01~05-02 06-16 09-22 10-01~10-03' },
  2030: { off: '01-01 02-02~02-05 04-05 05-01~05-02 06-05 09-12 10-01~10-03' },
};

function isAmong(days: 'off' | 'worked', time: number) {
  const date = timeText(time);
  const spans = years[date.slice(0, 4)]?.[days]?.split(' ') ?? [];
  return spans.some((span) => {
    const [from, to = from] = span.split('~');
    return from <= date.slice(5) && date.slice(5) <= to;
  });
}

export const isHoliday = (time: number) => isAmong('off', time);

export const isWorkday = (time: number) =>
  [0, 6].includes(new Date(time).getDay()) ? isAmong('worked', time) : !isHoliday(time);

/** Whether a repetition includes the day of `time`. Things that happen once keep their date elsewhere. */
export function isOn({ type, cyclic }: Repeat, time: number) {
  switch (Number(type)) {
    case 2:
      return true;
    case 3:
      return isWorkday(time);
    case 4:
      return isHoliday(time);
    case 5:
      return cyclic.split(',').includes(String(new Date(time).getDay() + 1));
    default:
      return false;
  }
}
