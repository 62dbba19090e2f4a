import type {
  AccountEnergyRecord,
  EnergyPeriod,
  EnergyReportRecord,
  EnergyTotalRecord,
} from '../../../src/contract/report/energy';
import { part, wholeOf } from '../part';
import { areaText, type Device, type House } from '../house';
import { kinds } from '../kinds';
import { dayFrom, monthFrom, periodOf, pointsOf, timeText, type Point, type Span } from '../time/periods';
import { noise } from '../random';
import { drawnAs, picture } from '../records';

const hour = 3_600_000;

/** The price of a kWh in yuan, by day (7 to 23 o'clock) and by night. */
export const priceOf = part((_house: House) => ({ max: 0.568, min: 0.288 }));

/** Whether the app has yet to announce last month's report. */
export const energyReport = part((_house: House) => ({ isDue: false }));

const total = <Row>(rows: Row[], of: (row: Row) => number) => rows.reduce((sum, row) => sum + of(row), 0);

/** Meters count steps of 0.1 kWh, so hours add up to days, and devices to rooms, to the last digit. */
const kWh = (steps: number) => steps / 10;

/** The percentage of a day's energy that is used in each hour. */
const shares = [2, 2, 2, 2, 2, 2, 3, 5, 4, 3, 3, 4, 5, 4, 3, 3, 4, 6, 8, 9, 9, 8, 5, 2];
const usedBefore = shares.reduce((before, share) => [...before, before.at(-1)! + share / 100], [0]);

/** 1 on the given day of the year, falling to 0 a quarter of a year away from it. */
const around = (dayOfYear: number, day: number) =>
  Math.max(0, Math.cos(((day - dayOfYear) / 365.25) * 2 * Math.PI));

/** When a socket that was added to the house has counted each step; what other devices use is invented. */
export const countedBy = part((_socket: Device): number[] => []);

/** The steps that a device's meter counts on one day until `time`. */
function stepsAt(device: Device, midnight: number, time: number) {
  if (!device.perDay) return countedBy(device).filter((at) => at > midnight && at <= time).length;
  const day = Math.round(midnight / 24 / hour);
  const season =
    kinds[device.type].category === 'CLIMATE'
      ? 0.15 + 1.4 * around(205, day) ** 2 + 0.8 * around(15, day) ** 2
      : 1;
  const weekend = new Date(midnight).getDay() % 6 ? 1 : 1.25;
  const wholeDay = Math.round(10 * device.perDay * season * weekend * (0.7 + 0.6 * noise(device.id, day)));
  const hours = (time - midnight) / hour;
  if (hours >= 24) return wholeDay;
  const full = Math.floor(hours);
  const share = usedBefore[full] + (shares[full] / 100) * (hours - full);
  // The noise keeps the meters from stepping all at the same moment.
  return Math.floor(wholeDay * share + noise(device.id));
}

function stepsOf(devices: Device[], { from, to }: Span) {
  let steps = 0;
  for (let day = dayFrom(from); day < to && from < to; day = dayFrom(day, 1)) {
    const end = Math.min(to, dayFrom(day, 1));
    steps += total(
      devices,
      (device) => stepsAt(device, day, end) - stepsAt(device, day, Math.max(from, day)),
    );
  }
  return steps;
}

const using = ({ devices }: House) => devices.filter((device) => device.perDay || countedBy(device).length);
/** All devices with a meter, even those that a member may not see. */
const metered = (house: House) => using(wholeOf(house));

/** The day tariff holds from 7 to 23 o'clock. */
function costOf(house: House, { from, to }: Span) {
  let daytime = 0;
  for (let day = dayFrom(from); day < to; day = dayFrom(day, 1)) {
    daytime += stepsOf(metered(house), {
      from: Math.max(from, day + 7 * hour),
      to: Math.min(to, day + 23 * hour),
    });
  }
  const night = stepsOf(metered(house), { from, to }) - daytime;
  return Number((kWh(daytime) * priceOf(house).max + kWh(night) * priceOf(house).min).toFixed(2));
}

/** Cuts off what lies before the house was furnished, and what lies in the future. */
const measured = <Part extends Span>(house: House, parts: Part[], now: number) =>
  parts
    .filter(({ to }) => to > house.since && metered(house).length)
    .map((part) => ({ ...part, to: Math.min(part.to, now) }));

const spanOf = (parts: Span[]): Span => ({ from: parts[0]?.from ?? 0, to: parts.at(-1)?.to ?? 0 });

const energyPoints = (house: House, points: Point[]) =>
  points.map(({ timeX, dateTime, ...span }) => ({
    timeX,
    dateTime,
    quantity: kWh(stepsOf(metered(house), span)),
  }));

export const energyToday = (house: House, now = house.cloud.now()) =>
  kWh(stepsOf(metered(house), { from: dayFrom(now), to: now }));

/** Average power of the last hour, in kW. */
export const powerNow = (house: House, now = house.cloud.now()) =>
  kWh(stepsOf(metered(house), { from: now - hour, to: now }));

/** The energy that these devices used, in kWh. */
export const energyOf = (house: House, devices: Device[], period: EnergyPeriod, now = house.cloud.now()) =>
  kWh(stepsOf(devices, spanOf(measured(house, periodOf(period, now).points, now))));

export function energyTotal(house: House, period: EnergyPeriod, now = house.cloud.now()): EnergyTotalRecord {
  const { name, points } = periodOf(period, now);
  const parts = measured(house, points, now);
  const span = spanOf(parts);
  return {
    quantity: kWh(stepsOf(metered(house), span)),
    list: energyPoints(house, parts),
    date: name,
    price: costOf(house, span),
    deadline: timeText(now, 5),
  };
}

/** Ranks floors (1), rooms (2) or devices (3) by their energy, the largest first. */
export function energyRanking(
  house: House,
  period: EnergyPeriod,
  ranking: 1 | 2 | 3,
  now = house.cloud.now(),
) {
  const span = spanOf(measured(house, periodOf(period, now).points, now));
  // Rooms on two floors may share a name, as may devices.
  const placeOf = (device: Device) => [areaText(device.room), device.room, device][ranking - 1];
  const devices = using(house);
  return [...new Set(devices.map(placeOf))]
    .map((place) => ({
      name: typeof place === 'string' ? place : place.name,
      quantity: kWh(
        stepsOf(
          devices.filter((device) => placeOf(device) === place),
          span,
        ),
      ),
    }))
    .sort((a, b) => b.quantity - a.quantity);
}

/** The energy page of the account. It expects the names in all lists as `floor`. */
export function energyOverview(house: House, type: 1 | 2 | 3 | 4): AccountEnergyRecord {
  const { quantity, price } = energyTotal(house, { type });
  const [floors, rooms, devices] = ([1, 2, 3] as const).map((ranking) =>
    energyRanking(house, { type }, ranking).map(({ name, quantity }) => ({ floor: name, quantity })),
  );
  return { quantity, price, floors, rooms, devices };
}

const tenths = (number: number) => Number(number.toFixed(1));

/** Last month's energy, compared with the months before. */
export function monthReport(house: House, origin: string, now = house.cloud.now()): EnergyReportRecord {
  const [before, month, end] = [-2, -1, 0].map((months) => monthFrom(now, months));
  const [lastMonth, currentMonth] = [before, month].map((time) => new Date(time).getMonth() + 1);
  const dayList = energyPoints(house, measured(house, pointsOf('day', month, end), now));
  if (!dayList.length) return { currentMonth };

  const monthList = energyPoints(house, measured(house, pointsOf('month', monthFrom(now, -6), end), now));
  const [previous, monthQuantity] = [monthList.at(-2)?.quantity ?? 0, monthList.at(-1)!.quantity];
  const deviceRank = using(house)
    .map((device) => {
      const quantity = kWh(stepsOf([device], { from: month, to: end }));
      const increased = tenths(quantity - kWh(stepsOf([device], { from: before, to: month })));
      return { icon: picture(origin, drawnAs(device), 'both'), name: device.name, quantity, increased };
    })
    .sort((a, b) => b.quantity - a.quantity);
  const [first, second] = [...deviceRank].sort((a, b) => b.increased - a.increased);
  const highest = dayList.reduce((most, day) => (day.quantity > most.quantity ? day : most));
  const more = tenths(monthQuantity - previous);

  return {
    currentMonth,
    monthQuantity,
    averageQuantity: tenths(monthQuantity / dayList.length),
    monthList,
    dayList,
    monthIncreaseTips:
      more > 0 && first
        ? `${currentMonth}月比${lastMonth}月多用${more}度，增加最多的是${first.name}。`
        : `${currentMonth}月比${lastMonth}月少用${-more}度。`,
    dayIncreaseTips: `${currentMonth}月${highest.timeX}用电最多，为${highest.quantity}度/天。`,
    deviceIncreaseTips:
      second?.increased > 0
        ? `${first.name}、${second.name}比上月共多用${tenths(first.increased + second.increased)}度。`
        : '',
    deviceRank,
  };
}
