import { expect, test } from 'vitest';
import type { DeviceRecord } from '../../../src/contract/device/device';
import type { SceneRecord, FloorDevices } from '../../../src/contract/smart/scene';
import type { LogEntry } from '../../../src/contract/message/logs';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test('what is chosen for the dashboard shows in the next house answer, and members cannot choose', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const chart = await owner('/house/airQualityChart', { id: 1, type: 1 });
  const bedroom = chart.result.devices.find(({ roomName }: { roomName: string }) => roomName === '主卧');
  const detector = { id: 1, deviceId: String(bedroom.deviceId) };
  const choice = { houseId: 1, configs: [{ key: 'CO2', name: 'CO₂' }] };

  expect(await member('/house/monitor/edit', choice)).toMatchObject({ code: 1 });
  await owner('/house/monitor/edit', choice);
  await owner('/house/homePageDevice', detector);
  const { result } = await member('/home/houseInfo');
  expect(result).toMatchObject({
    homePageDeviceRoom: '主卧',
    monitorConfigList: [{ name: 'CO₂', remark: 'CO2' }],
  });
  expect(JSON.parse(result.status)).toMatchObject({ CO2: 710 });
});

test('a favourite appears last, and disappears again', async () => {
  const owner = await signIn();
  const favourites = async () =>
    (await owner('/home/infoTop10Favorite', { type: 1 })).result.map(
      ({ deviceName }: DeviceRecord) => deviceName,
    );
  const before = await favourites();
  const { result } = await owner('/device/list_v3', { showRobot: 1, deviceName: '冷热水泵' });
  const star = { type: 1, ids: result.list[0].deviceId };

  await owner('/favorite/add', { ...star, isAdd: true });
  expect(await favourites()).toEqual([...before, '冷热水泵']);
  await owner('/favorite/add', { ...star, isAdd: false });
  expect(await favourites()).toEqual(before);
});

test('the pages of the device list hold every device once', async () => {
  const owner = await signIn();
  const { result: first } = await owner('/device/list_v3', { showRobot: 1 });
  const ids = new Set(first.list.map(({ deviceId }: DeviceRecord) => deviceId));
  for (let page = 2; page <= first.totalPageNum; page++) {
    const { result } = await owner('/device/list_v3', { showRobot: 1, page });
    for (const { deviceId } of result.list) ids.add(deviceId);
  }
  const { result: counts } = await owner('/device/naturalClassification');
  expect(ids.size).toBe(counts.onLineCount + counts.offLineCount);
});

test('devices that are offline or locked refuse commands', async () => {
  const owner = await signIn();
  for (const deviceName of ['阳台流星灯', '入户智能门锁']) {
    const { result } = await owner('/device/list_v3', { showRobot: 1, deviceName });
    const command = { id: result.list[0].deviceId, status: 1 };
    expect(await owner('/device/update', command)).toMatchObject({ code: 1 });
  }
});

test('an account without a house gets no house, and a new owner moves into the one received', async () => {
  expect(await (await signIn('13800138003'))('/home/houseInfo')).toEqual({ code: 0, msg: '操作成功' });
  const owner = await signIn();
  await owner('/account/homeOwnerFeedback', { result: 0 });
  expect((await owner('/home/houseInfo')).result.id).toBe(1);
  await owner('/account/homeOwnerFeedback', { result: 1 });
  expect((await owner('/home/houseInfo')).result.id).toBe(3);
});

test('every picture named in an answer is there', async () => {
  const owner = await signIn();
  const answers = [
    await owner('/account/homePage'),
    await owner('/home/houseInfo'),
    await owner('/house/airQualityChart', { id: 1, type: 1 }),
    ...(await Promise.all([1, 2, 3].map((type) => owner('/home/infoTop10Favorite', { type })))),
    ...(await Promise.all([1, 2].map((page) => owner('/scene/list_v3', { page })))),
    ...(await Promise.all(
      [1, 2, 3, 4, 5, 6].map((page) => owner('/device/list_v3', { showRobot: 1, page })),
    )),
  ];
  const addresses = new Set(JSON.stringify(answers).match(/http[^",]+\.png/g));
  expect(addresses.size).toBeGreaterThan(150);
  const missing = await Promise.all([...addresses].map(async (url) => ((await fetch(url)).ok ? [] : url)));
  expect(missing.flat()).toEqual([]);
});

test('a log tells what a device did and who or what had it do so, newest first, page by page', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const { deviceId } = (await owner('/device/list_v3', { showRobot: 1, deviceName: '客厅主灯' })).result
    .list[0];
  const scenes: SceneRecord[] = (await owner('/scene/list_v3')).result.list;
  await member('/device/update', { id: deviceId, value: 35 });
  await owner('/scene/updateStatus', { id: scenes.find(({ name }) => name === '晚安')!.id, status: 1 });

  const log: LogEntry[] = [];
  const ask = (page: number) =>
    owner('/logs/list', { type: 1, page, isShowTimer: false, businessId: deviceId });
  for (let page = 1, rows; (rows = (await ask(page)).result).length; page++) log.push(...rows);
  expect(log.slice(0, 2)).toMatchObject([
    { memo: '关闭', sourceName: '场景', sourceBusinessName: '晚安', operator: '林岫' },
    { memo: '调到 35%', sourceName: '手机App', operator: '林小禾', operatorMobile: '138****8001' },
  ]);
  const dates = log.map(({ date }) => date);
  expect(dates).toEqual([...dates].sort().reverse());
  expect(new Set(dates).size).toBeGreaterThan(5);
});

test('devices that are added to a scene do their part in it', async () => {
  const owner = await signIn();
  const empty = async () => (await owner('/scene/list_v3', { sceneName: '周末大扫除' })).result.list[0];
  const floors: FloorDevices[] = (await owner('/device/listV4', { deviceName: '新风' })).result;
  const [{ deviceId }] = floors[0]!.devices!;
  await owner('/device/update', { id: deviceId, status: 0 });
  await owner('/scene/chooseDevice', { deviceIds: String(deviceId), sceneId: (await empty()).id });
  expect(await empty()).toMatchObject({ deviceCount: 1 });
  await owner('/scene/updateStatus', { id: (await empty()).id, status: 1 });
  expect((await owner('/device/listV4', { deviceName: '新风' })).result[0].devices[0]).toMatchObject({
    value: 1,
  });
});
