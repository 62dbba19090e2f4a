/*
 * Takes delivery orders for robots and reports on orders, robots and maps. `served` is the common
 * gate: it refuses a house without a robot and otherwise hands the house on. Reads and
 * cancellations of orders go through `ordersBy`, which narrows them to the account's own. An
 * order's status is worked out from the order and the time, so handlers take `now` from the cloud
 * and pass it along.
 */
import type { RobotApi, RobotTask } from '../../../src/contract/device/robot';
import type { Account } from '../../accounts/accounts';
import { floors, stationOf, type Spot } from '../../world/building';
import { find, type House } from '../../world/house';
import {
  callRobot,
  cancelOrder,
  canCancel,
  isFree,
  isOver,
  lookAt,
  ordersOf,
  robots,
  stateOf,
  type Order,
} from '../../world/robots';
import { dayFrom } from '../../world/time/periods';
import { handlers, Refusal } from '../handler';

const pageSize = 10;

/** Everybody who sees a robot among the house's devices may call one. */
function served(house: House) {
  if (!house.devices.some(({ type }) => type === 'robot')) throw new Refusal('该房屋没有配送机器人');
  return house;
}

/** The account's own orders, newest first. */
const ordersBy = (house: House, account: Account) =>
  ordersOf(served(house))
    .filter(({ accountId }) => accountId === account.id)
    .reverse();

/**
 * Searches just the account's own orders, so somebody else's gives the same refusal as an unknown
 * id.
 */
function orderBy(house: House, account: Account, id: unknown) {
  const order = find(ordersBy(house, account), id);
  if (!order) throw new Refusal('订单不存在');
  return order;
}

/**
 * The `!` relies on the `map` of a station being the id of a floor in `floors`.
 */
const floorOf = ({ map }: Spot) => floors.find(({ id }) => id === map)!.name;

/**
 * Status and `canCancel` are worked out for the same `now`, so they cannot contradict each other
 * within one record.
 */
function taskRecord(order: Order, now: number): RobotTask {
  const { id, from, to, fromCode, fromWait, toWait, createTime } = order;
  return {
    id,
    fromOpenCode: fromCode,
    outId: `PS${createTime}`,
    createTime,
    fromStationName: from.name,
    fromStationFloor: floorOf(from),
    fromStationRoom: from.room,
    toStationName: to.name,
    toStationFloor: floorOf(to),
    toStationRoom: to.room,
    fromWaitTime: fromWait,
    toWaitTime: toWait,
    taskStatusDesc: stateOf(order, now),
    canCancel: canCancel(order, now),
  };
}

/** The robots' maker counts coordinates downwards from the corner of the map. */
const place = ({ x, y }: Spot) => ({ x: -x, y: -y });

export const robotHandlers = handlers<RobotApi>({
  '/device/robotPage': {
    answer({ house, account, cloud }) {
      const now = cloud.now();
      // Orders come newest first, so this is the latest unfinished one. `task` is undefined when
      // there is none, even if `isFree` is false because of someone else's order.
      const current = ordersBy(house, account).find((order) => !isOver(order, now));
      return { isFree: isFree(house), task: current && taskRecord(current, now) };
    },
  },
  '/device/getRobotStation': {
    // `served` throws or returns the house, which is truthy, so `&&` serves to run the check
    // first. The set gives each room once, in the order its first station appears.
    answer: ({ house }) =>
      served(house) &&
      floors.map(({ name, stations }) => ({
        floor: name,
        roomList: [...new Set(stations.map(({ room }) => room))].map((room) => ({
          room,
          stationList: stations
            .filter((station) => station.room === room)
            .map((station) => ({ stationName: station.name, stationId: station.id })),
        })),
      })),
  },
  '/device/createRobotTask': {
    needs: ['fromStationId', 'fromWaitTime', 'toStationId', 'toWaitTime', 'toNotVerify', 'toOpenCode'],
    answer({ body, house, account, cloud }) {
      const [from, to] = [stationOf(body.fromStationId), stationOf(body.toStationId)];
      // Compares the station objects themselves, so '3' and 3 count as the same station if
      // `stationOf` finds one object for both.
      if (!from || !to || from === to) throw new Refusal('站点有误，请重新选择');
      // The code matters just when the receiver has to be verified; otherwise it is stored
      // unchecked.
      if (!body.toNotVerify && !/^\d{4}$/.test(body.toOpenCode)) throw new Refusal('取件验证码应为4位数字');
      const [fromWait, toWait] = [Number(body.fromWaitTime), Number(body.toWaitTime)];
      // Text such as 'ever' becomes NaN, which fails both comparisons, so a robot cannot be made
      // to wait without end.
      if (![fromWait, toWait].every((minutes) => minutes >= 1 && minutes <= 10))
        throw new Refusal('停留时间应为1至10分钟');
      const { id } = callRobot(served(house), {
        accountId: account.id,
        createTime: cloud.now(),
        from,
        to,
        toCode: body.toOpenCode,
        fromWait,
        toWait,
      });
      return { taskId: id };
    },
  },
  '/device/robotTaskDetail': {
    needs: ['id'],
    answer: ({ body, house, account, cloud }) => taskRecord(orderBy(house, account, body.id), cloud.now()),
  },
  '/device/robotTaskCancel': {
    needs: ['id'],
    answer({ body, house, account, cloud }) {
      const order = orderBy(house, account, body.id);
      // Asked at the moment of cancelling, since the status may have moved on after the app last
      // showed the order as cancellable.
      if (!canCancel(order, cloud.now())) throw new Refusal('当前状态无法取消');
      cancelOrder(house, order);
    },
  },
  '/device/robotTaskList': {
    needs: ['type'],
    answer({ body: { type, pageNum = 1 }, house, account, cloud }) {
      const now = cloud.now();
      const orders = ordersBy(house, account).filter((order) => {
        // Type 1 takes orders created from `dayFrom(now)` on, finished or not. Type 3 takes all
        // orders, and other values take the unfinished ones.
        if (Number(type) === 1) return order.createTime >= dayFrom(now);
        return Number(type) === 3 || !isOver(order, now);
      });
      // Pages count from 1: page 2 gives `last` = 20 and the slice 10 to 20, so of 18 orders it
      // shows 8, and the page total is 2. A page past the end is an empty list.
      const last = Number(pageNum) * pageSize;
      return {
        list: orders.slice(last - pageSize, last).map((order) => taskRecord(order, now)),
        pageNum: Number(pageNum),
        totalPageNum: Math.ceil(orders.length / pageSize),
      };
    },
  },

  '/device/getRobotList': {
    answer: ({ house }) => ({ data: served(house) && robots.map(({ id }) => ({ robotId: id })) }),
  },
  '/device/getRobotCurrentArea': {
    answer({ body: { robotId }, house }) {
      const robot = robots.find(({ id }) => id === robotId);
      // An unknown robot gives an empty answer instead of a refusal, and this comes before the
      // house is checked.
      if (!robot) return {};
      const { spot, order, battery } = lookAt(served(house), robot);
      // The position is turned round by `place` like the stations on the map, so the two fit
      // together. The battery level is sent with its sign reversed as well. A broken robot is
      // reported as offline, and the order list holds one entry at most.
      return {
        robotCurrentArea: { data: { mapId: spot.map, ...place(spot) } },
        robotCurrentInfo: {
          data: {
            robotStatus: robot.isBroken ? 'Maintenance' : 'Service',
            battery: -battery,
            serverStatus: robot.isBroken ? '离线' : 'Service',
            locationOrderInfoList: order ? [{ id: order.id }] : [],
          },
        },
      };
    },
  },
  '/device/getRobotMapByMapId': {
    needs: ['ids'],
    answer({ body: { ids }, house, origin }) {
      // Despite its name, `ids` is looked up as a single id. The image address is built from the
      // floor that was found, not from the text sent.
      const floor = served(house) && find(floors, ids);
      if (!floor) throw new Refusal('地图不存在');
      return {
        data: {
          imageUrl: `${origin}/robot/maps/${floor.id}.png`,
          stationInfoList: floor.stations.map((station) => ({
            stationName: station.name,
            ...place(station),
          })),
        },
      };
    },
  },
});
