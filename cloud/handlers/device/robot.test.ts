/*
 * Sends delivery orders to a robot and moves the clock to watch them being carried out. Several
 * orders compete for it, so the test covers waiting, progress, cancelling and the paged lists in
 * one run.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const home = testCloud();

test('a robot brings an order from floor to floor, and another one waits for its turn', async () => {
  const owner = await home.signIn();
  const ask = async (path: string, body?: object) => (await owner(`/device/${path}`, body)).result;
  const stations = (await ask('getRobotStation')).flatMap(({ roomList }: any) =>
    roomList.flatMap(({ stationList }: any) => stationList),
  );
  // Picks the first, third and fifth station in the order the floors list them.
  const [desk, , cafe, , office] = stations.map(({ stationId }: any) => stationId);
  const call = async (fromStationId: number, toStationId: number, more?: object) => {
    // The waiting times come as a number and as text, and both must be accepted. `more` can
    // replace any of these values.
    const how = { fromWaitTime: 2, toWaitTime: '1', toNotVerify: true, toOpenCode: '', ...more };
    return (await ask('createRobotTask', { fromStationId, toStationId, ...how }))?.taskId;
  };
  // By then the demo house's own delivery has arrived.
  home.cloud.pass({ ms: 3_600_000 });
  expect(await ask('robotPage')).toEqual({ isFree: true });

  // A robot that waits without end would never come back.
  expect(await call(desk, office, { toWaitTime: 'ever' })).toBeUndefined();
  const first = await call(desk, office);
  const second = await call(cafe, office);
  const third = await call(desk, cafe);
  const stateOf = async (id: number) => {
    const { taskStatusDesc, canCancel } = await ask('robotTaskDetail', { id });
    return [taskStatusDesc, canCancel];
  };
  expect((await ask('robotPage')).isFree).toBe(false);
  expect(await stateOf(third)).toEqual(['等待机器人', true]);
  // Type 2 lists unfinished orders, waiting ones included.
  expect((await ask('robotTaskList', { type: 2 })).list).toHaveLength(3);

  const seen = new Set<string>();
  const maps = new Set<number>();
  // 40 steps of 8 seconds cover 320 seconds. The set keeps each status once, in the order of its
  // first appearance, so the sequence can be compared afterwards.
  for (let step = 0; step < 40; step++) {
    const { robotCurrentArea } = await ask('getRobotCurrentArea', { robotId: 'YQ-A12-0307' });
    maps.add(robotCurrentArea.data.mapId);
    seen.add((await stateOf(first))[0]);
    home.cloud.pass({ ms: 8000 });
  }
  expect([...seen]).toEqual(['前往取物点', '等待取物', '前往送物点', '等待取件', '已完成']);
  expect([...maps].sort()).toEqual([1, 12]);
  expect((await owner('/device/robotTaskCancel', { id: first })).code).toBe(1);

  const fourth = await call(desk, office);
  const guest = await home.signIn('13800138001');
  // To another account the order does not exist, although it could still be cancelled.
  expect((await guest('/device/robotTaskCancel', { id: fourth })).code).toBe(1);
  expect((await owner('/device/robotTaskCancel', { id: fourth })).code).toBe(0);
  expect(await stateOf(fourth)).toEqual(['已取消', false]);
  home.cloud.pass({ ms: 3_600_000 });
  // The second order must be carried out although a later one was cancelled.
  expect(await stateOf(second)).toEqual(['已完成', false]);
  expect(await ask('robotTaskList', { type: 2 })).toMatchObject({ list: [], totalPageNum: 0 });
  // The second page follows a full one of 10, so there are 18 orders: the 4 made here and 14 from
  // before.
  expect((await ask('robotTaskList', { type: 3, pageNum: 2 })).list).toHaveLength(8);
});
