/*
 * Turns times into texts, day and month boundaries, and the points of charts. `periodOf` finds the
 * start of the wanted period and cuts its end off at `now`; `pointsOf` then walks from one to the
 * other with the step and labels of a unit. All of it reads local time, so the results depend on
 * the time zone of the process.
 */
import type { EnergyPeriod } from '../../../src/contract/report/energy';

export interface Span {
  from: number;
  to: number;
}

export interface Point extends Span {
  timeX: string;
  dateTime: string;
}

const two = (number: number) => String(number).padStart(2, '0');

/** `parts` is the last part shown: 1 year, 2 month, 3 day, 4 hour, 5 minute. */
export function timeText(time: number, parts = 3) {
  const date = new Date(time);
  const numbers = [date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes()].map(two);
  // Each mark comes with the number after it. With `parts` 3, indexes 0 and 1 pass, which gives
  // "2026-03-05"; with 1 only the year is left.
  return ['-', '-', ' ', ':'].reduce(
    (text, mark, index) => (index + 1 < parts ? text + mark + numbers[index] : text),
    String(date.getFullYear()),
  );
}

/** The start of the day that is `days` after that of `time`. */
export function dayFrom(time: number, days = 0) {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
}

/** Such as "3月5日", for the day that is `days` after that of `time`. */
export function dayName(time: number, days = 0) {
  const date = new Date(dayFrom(time, days));
  return `${date.getMonth() + 1}月${date.getDate()}日`;
}

export function monthFrom(time: number, months = 0) {
  const date = new Date(time);
  // Without a day this is the first of the month, so 31 January plus one month is 1 February and
  // doesn't spill into March.
  return new Date(date.getFullYear(), date.getMonth() + months).getTime();
}

const nextDay = (time: number) => dayFrom(time, 1);
const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];

const units = {
  hour: {
    next: (time: number) => time + 3_600_000,
    label: (date: Date) => `${date.getHours()}:00`,
    text: (time: number) => `${timeText(time, 4)}:00`,
  },
  weekday: { next: nextDay, label: (date: Date) => weekdays[date.getDay()], text: timeText },
  day: { next: nextDay, label: (date: Date) => `${date.getDate()}日`, text: timeText },
  month: {
    next: (time: number) => monthFrom(time, 1),
    label: (date: Date) => `${date.getMonth() + 1}月`,
    text: (time: number) => timeText(time, 2),
  },
};

/** The points of a chart between two times, one for each unit. */
export function pointsOf(unit: keyof typeof units, from: number, to: number) {
  const { next, label, text } = units[unit];
  const points: Point[] = [];
  // `to` is excluded, and a start at or after it gives no points. The last point keeps its full
  // length, even past `to`.
  for (let time = from; time < to; time = next(time)) {
    points.push({ from: time, to: next(time), timeX: label(new Date(time)), dateTime: text(time) });
  }
  return points;
}

/** The points of a day, week, month or year, up to now. */
export function periodOf({ type, date }: EnergyPeriod, now: number): { name: string; points: Point[] } {
  // A part that isn't a number, or is 0, counts as absent: "2026,2,-" has no day, so without a
  // `type` it means the month.
  const [year, month, day] = date?.split(',').map((part) => Number(part) || undefined) ?? [];
  const start = date ? new Date(year!, (month ?? 1) - 1, day ?? 1).getTime() : dayFrom(now);
  switch (type ?? (day ? 1 : month ? 3 : 4)) {
    case 1:
      return { name: timeText(start), points: pointsOf('hour', start, Math.min(dayFrom(start, 1), now)) };
    case 2: {
      // Sunday is 0 in `getDay`, and (0 + 6) % 7 goes back six days, to the Monday before it.
      const monday = dayFrom(start, -((new Date(start).getDay() + 6) % 7));
      const end = Math.min(dayFrom(monday, 7), now);
      return { name: `${timeText(monday)} 至 ${timeText(start)}`, points: pointsOf('weekday', monday, end) };
    }
    case 3: {
      const first = monthFrom(start);
      return { name: timeText(first, 2), points: pointsOf('day', first, Math.min(monthFrom(first, 1), now)) };
    }
    default: {
      const january = monthFrom(start, -new Date(start).getMonth());
      const end = Math.min(monthFrom(january, 12), now);
      return { name: timeText(january, 1), points: pointsOf('month', january, end) };
    }
  }
}
