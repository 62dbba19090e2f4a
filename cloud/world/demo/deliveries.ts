import type { House } from '../house';
import { stationOf } from '../building';
import { callRobot } from '../robots';

/** Past deliveries: how many hours ago, from which station to which. */
const past = [
  [412, 101, 1201],
  [386, 103, 1203],
  [340, 102, 1202],
  [291, 1201, 101],
  [266, 103, 1202],
  [219, 101, 1203],
  [195, 1203, 102],
  [170, 103, 1201],
  [146, 102, 1203],
  [99, 101, 1202],
  [74, 103, 1203],
  [50, 102, 1201],
  [26, 1202, 1203],
];

/** Orders the owner's deliveries, of which the last is still under way. */
export function deliver(house: House) {
  const now = house.cloud.now();
  const order = (ago: number, from: number, to: number) =>
    callRobot(house, {
      accountId: 1,
      createTime: now - ago,
      from: stationOf(from)!,
      to: stationOf(to)!,
      fromWait: 3,
      toWait: 5,
      toCode: '',
    });
  for (const [hours, from, to] of past) order(hours * 3_600_000, from, to);
  order(8_000, 101, 1203);
}
