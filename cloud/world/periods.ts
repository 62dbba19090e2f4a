/*
 * Finds the borders of local calendar days, months and years, and cuts a period into consecutive
 * labelled spans. `periodOf` turns a requested type or date into a start, then calls one of the
 * list makers, which all step through `pointsOf`. Each span ends where the next one begins.
 */
import type { EnergyPeriod } from '../../src/network/contract/home';

export interface Span {
  from: number;
  to: number;
}

export interface Point extends Span {
  timeX: string;
  dateTime: string;
}

const two = (number: number) => String(number).padStart(2, '0');

/** As far as `parts` says: 1 year, 2 month, 3 day, 4 hour, 5 minute. */
export function timeText(time: number, parts = 3) {
  const date = new Date(time);
  // Month and later numbers follow the year as far as `parts` reaches: 2 gives `2026-07`, 5 gives
  // `2026-07-12 08:05`.
  const numbers = [date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes()].map(two);
  return ['-', '-', ' ', ':'].reduce(
    (text, mark, index) => (index + 1 < parts ? text + mark + numbers[index] : text),
    String(date.getFullYear()),
  );
}

/** The start of a day, so many years, months and days away from that of `time`. */
export function dayFrom(time: number, { years = 0, months = 0, days = 0, first = false } = {}) {
  // Calendar fields are added instead of milliseconds, so days of 23 or 25 hours don't shift the
  // result. Date carries overflow: month 12 becomes next January.
  const date = new Date(time);
  return new Date(
    date.getFullYear() + years,
    date.getMonth() + months,
    first ? 1 : date.getDate() + days,
  ).getTime();
}

/**
 * Without `first`, one month after 31 January would land in March.
 */
export const monthFrom = (time: number, months: number) => dayFrom(time, { months, first: true });

function pointsOf(
  from: number,
  to: number,
  next: (time: number) => number,
  label: (date: Date) => string,
  parts: number,
) {
  const points: Point[] = [];
  // The last point keeps its full length: at 10:20, today's hours end with a point from 10:00 to
  // 11:00.
  for (let time = from; time < to; time = next(time)) {
    points.push({
      from: time,
      to: next(time),
      timeX: label(new Date(time)),
      dateTime: timeText(time, parts) + (parts === 4 ? ':00' : ''),
    });
  }
  return points;
}

const nextDay = (time: number) => dayFrom(time, { days: 1 });
const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];

export const hoursOf = (from: number, to: number) =>
  pointsOf(
    from,
    to,
    (time) => time + 3_600_000,
    (date) => `${date.getHours()}:00`,
    4,
  );
export const daysOf = (from: number, to: number) =>
  pointsOf(from, to, nextDay, (date) => `${date.getDate()}日`, 3);
export const weekOf = (from: number, to: number) =>
  pointsOf(from, to, nextDay, (date) => weekdays[date.getDay()], 3);
export const monthsOf = (from: number, to: number) =>
  pointsOf(
    from,
    to,
    (time) => monthFrom(time, 1),
    (date) => `${date.getMonth() + 1}月`,
    2,
  );

/** The points of a day, week, month or year, up to now. */
export function periodOf({ type, date }: EnergyPeriod, now: number): { name: string; points: Point[] } {
  // Parts that aren't numbers count as absent, so `2026,06,-` has no day and, without a type,
  // means the month of June.
  const [year, month, day] = date?.split(',').map((part) => Number(part) || undefined) ?? [];
  const start = date ? new Date(year!, (month ?? 1) - 1, day ?? 1).getTime() : dayFrom(now);
  const kind = type ?? (day ? 1 : month ? 3 : 4);
  const soFar = (end: number) => Math.min(end, now);
  if (kind === 1) return { name: timeText(start), points: hoursOf(start, soFar(nextDay(start))) };
  if (kind === 2) {
    // Weeks start on Monday: Sunday (0) goes back six days, Monday (1) none.
    const monday = dayFrom(start, { days: -((new Date(start).getDay() + 6) % 7) });
    return { name: `${timeText(monday)} 至 ${timeText(start)}`, points: weekOf(monday, now) };
  }
  if (kind === 3) {
    const first = monthFrom(start, 0);
    return { name: timeText(first, 2), points: daysOf(first, soFar(monthFrom(first, 1))) };
  }
  const january = new Date(new Date(start).getFullYear(), 0).getTime();
  return { name: timeText(january, 1), points: monthsOf(january, soFar(monthFrom(january, 12))) };
}
