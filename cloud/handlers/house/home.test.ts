/*
 * Tests the home page from outside: what is set with one request is read back with another, not
 * from the cloud's own data. Covered are the chosen air readings, favourites, accounts without a
 * house or with a newly received one, and whether the pictures named in answers can be fetched.
 */
import { expect, test } from 'vitest';
import type { DeviceRecord } from '../../../src/contract/device/device';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test('the air readings chosen for the home page show there, and members cannot choose them', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const chart = await owner('/house/airQualityChart', { id: 1, type: 1 });
  // Chosen by its room, so that the room expected on the home page below is known.
  const bedroom = chart.result.devices.find(({ roomName }: { roomName: string }) => roomName === '主卧');
  const detector = { id: 1, deviceId: String(bedroom.deviceId) };
  const choice = { houseId: 1, configs: [{ key: 'CO2', name: 'CO₂' }] };

  // The member sends the very choice that the owner sends next, so only the account can be the
  // reason for the refusal.
  expect(await member('/house/monitor/edit', choice)).toMatchObject({ code: 1 });
  await owner('/house/monitor/edit', choice);
  await owner('/house/homePageDevice', detector);
  // Read as the member, which shows that the choice belongs to the house and not to the owner's
  // account.
  const { result } = await member('/home/houseInfo');
  expect(result).toMatchObject({
    homePageDeviceRoom: '主卧',
    monitorConfigList: [{ name: 'CO₂', remark: 'CO2' }],
  });
  // `status` is JSON text inside the answer and needs parsing of its own.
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
  // Has to run while the star is set: online and offline favourites together must be one more than
  // before.
  const counts = (await owner('/device/naturalClassification', { type: 1 })).result;
  expect(counts.onLineCount + counts.offLineCount).toBe(before.length + 1);
  await owner('/favorite/add', { ...star, isAdd: false });
  expect(await favourites()).toEqual(before);
});

test('an account without a house gets no house, and a new owner moves into the one received', async () => {
  // The whole answer is compared, to show that having no house is a success without a `result`,
  // not a refusal.
  expect(await (await signIn('13800138003'))('/home/houseInfo')).toEqual({ code: 0, msg: '操作成功' });
  const owner = await signIn();
  // Answer 0 leaves the owner in house 1, and only answer 1 leads to house 3.
  await owner('/account/homeOwnerFeedback', { result: 0 });
  expect((await owner('/home/houseInfo')).result.id).toBe(1);
  await owner('/account/homeOwnerFeedback', { result: 1 });
  expect((await owner('/home/houseInfo')).result.id).toBe(3);
});

test('every picture that an answer names exists', async () => {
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
  // Searching the serialised answers finds addresses at any depth. A match can't run past a quote
  // or comma, so addresses joined by commas count separately, and the set fetches each only once.
  const addresses = new Set(JSON.stringify(answers).match(/http[^",]+\.png/g));
  // Guards the check below, which would pass with nothing to fetch if the pattern stopped
  // matching.
  expect(addresses.size).toBeGreaterThan(150);
  // A picture that loads becomes an empty array, which `flat` drops, so a failure prints exactly
  // the addresses that are missing.
  const missing = await Promise.all([...addresses].map(async (url) => ((await fetch(url)).ok ? [] : url)));
  expect(missing.flat()).toEqual([]);
});
