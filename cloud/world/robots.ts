import { floors, wayTo, type Spot, type Station } from './building';
import { change } from './control';
import type { House } from './house';
import { part } from './part';

/** The speed in pixels of the map per second, and the seconds that the lift takes. */
const [speed, ride] = [60, 12];

export interface Robot {
  id: string;
  home: Spot;
  isBroken?: boolean;
}

const [lobby, office] = floors;
export const robots: Robot[] = [
  { id: 'YQ-A12-0307', home: lobby.stations[1] },
  { id: 'YQ-A12-0312', home: office.stations[2] },
  { id: 'YQ-B01-0105', home: lobby.stations[3], isBroken: true },
];

const phases = ['等待机器人', '前往取物点', '等待取物', '前往送物点', '等待取件'];

export interface Order {
  id: number;
  accountId: number;
  createTime: number;
  from: Station;
  to: Station;
  /** Minutes that the robot waits at each station. */
  fromWait: number;
  toWait: number;
  /** Opens the robot at the first station. `toCode` opens it at the second one; an empty code isn't asked for. */
  fromCode: string;
  toCode: string;
  robot: Robot;
  /** The whole way, planned in advance: when the robot is where, and in which phase it gets there. */
  way: { at: number; spot: Spot; phase: number }[];
  cancelled?: number;
}

/** From the oldest to the newest. */
export const ordersOf = part((_house: House): Order[] => []);

const endOf = ({ way, cancelled }: Order) => cancelled ?? way.at(-1)!.at;

export const isOver = (order: Order, now: number) => now >= endOf(order);

const phaseOf = ({ way }: Order, now: number) => way.find(({ at }) => at > now)?.phase ?? phases.length;

export const stateOf = (order: Order, now: number) =>
  order.cancelled ? '已取消' : (phases[phaseOf(order, now)] ?? '已完成');

/** An order can be cancelled until something is in the robot. */
export const canCancel = (order: Order, now: number) => !isOver(order, now) && phaseOf(order, now) < 3;

/** All drives of a robot, without orders that were cancelled before they began. */
const drivesOf = (house: House, robot: Robot) =>
  ordersOf(house).filter(
    (order) => order.robot === robot && (order.cancelled ?? Infinity) >= (order.way[0]?.at ?? 0),
  );

/** A point on the line between two places. In the lift, the robot still counts as on the floor that it leaves. */
function spotOn(order: Order, now: number): Spot {
  const { way } = order;
  const time = Math.min(now, endOf(order));
  const next = way.findIndex(({ at }) => at >= time);
  const [from, to] = [way[Math.max(next - 1, 0)], way[next]];
  if (from.spot.map !== to.spot.map) return time < to.at ? from.spot : to.spot;
  const done = (time - from.at) / (to.at - from.at || 1);
  const between = (axis: 'x' | 'y') => Math.round(from.spot[axis] + (to.spot[axis] - from.spot[axis]) * done);
  return { map: to.spot.map, x: between('x'), y: between('y') };
}

/** The robot's order, place and battery. Each stretch takes one percent, which is charged again within a day. */
export function lookAt(house: House, robot: Robot, now = house.cloud.now()) {
  const drives = drivesOf(house, robot);
  const last = drives.findLast(({ way }) => way[0].at <= now);
  const today = drives.flatMap(({ way }) => way).filter(({ at }) => at <= now && at > now - 86_400_000);
  return {
    order: last && !isOver(last, now) ? last : undefined,
    spot: last ? spotOn(last, now) : robot.home,
    battery: Math.max(5, 88 - today.length),
  };
}

export const isFree = (house: House) =>
  robots.some((robot) => !robot.isBroken && !lookAt(house, robot).order);

/** An order begins when its robot has finished those before it. */
function plan(house: House, order: Order) {
  const drives = drivesOf(house, order.robot);
  const before = drives[drives.indexOf(order) - 1];
  const start = Math.max(order.createTime, before ? endOf(before) : 0);
  order.way = [{ at: start, spot: before ? spotOn(before, start) : order.robot.home, phase: 0 }];
  const drive = (to: Spot, phase: number) => {
    for (const spot of wayTo(to, order.way.at(-1)!.spot)) {
      const { at, spot: from } = order.way.at(-1)!;
      const seconds = from.map === spot.map ? Math.hypot(spot.x - from.x, spot.y - from.y) / speed : ride;
      order.way.push({ at: at + seconds * 1000, spot, phase });
    }
  };
  const wait = (minutes: number, phase: number) => {
    const { at, spot } = order.way.at(-1)!;
    order.way.push({ at: at + minutes * 60_000, spot, phase });
  };
  drive(order.from, 1);
  wait(order.fromWait, 2);
  drive(order.to, 3);
  wait(order.toWait, 4);
}

/** The robots' card in lists shows whether one is on its way. */
function report(house: House) {
  const status = ordersOf(house).some((order) => !isOver(order, house.cloud.now())) ? 1 : 0;
  for (const device of house.devices) {
    if (device.type === 'robot' && device.state.status !== status) change(house, device, { status });
  }
}

/** Sends the robot that is free first. */
export function callRobot(house: House, asked: Omit<Order, 'id' | 'fromCode' | 'robot' | 'way'>): Order {
  const orders = ordersOf(house);
  const freeAt = (robot: Robot) => Math.max(asked.createTime, ...drivesOf(house, robot).map(endOf));
  const [robot] = robots.filter(({ isBroken }) => !isBroken).sort((a, b) => freeAt(a) - freeAt(b));
  const id = 1001 + orders.length;
  // Looks random, but is the same in every test.
  const fromCode = String(1000 + ((id * 7919) % 9000));
  const order: Order = { ...asked, id, fromCode, robot, way: [] };
  orders.push(order);
  plan(house, order);
  for (const time of [order.createTime, endOf(order)]) house.cloud.at(time, () => report(house));
  return order;
}

/** The robot stays where it is, and starts its next orders earlier. */
export function cancelOrder(house: House, order: Order) {
  order.cancelled = house.cloud.now();
  const drives = drivesOf(house, order.robot);
  drives.filter(({ id }) => id > order.id).forEach((later) => plan(house, later));
  report(house);
}
