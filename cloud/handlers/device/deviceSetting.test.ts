/*
 * Checks the settings page against the device list, as an owner and as an ordinary member. The
 * helpers `devices` and `settings` wrap the two requests, so each test can change something
 * through one route and look for it in another. The steps of the second test build on each other,
 * as pinning, locking and hiding limit what may follow.
 */
import { expect, test } from 'vitest';
import type { DeviceRecord } from '../../../src/contract/device/device';
import type { DeviceSettingRecord } from '../../../src/contract/device/deviceSetting';
import { testCloud } from '../../testCloud';
import { menuRows } from '../../world/settings';

const { signIn } = testCloud();

type Ask = Awaited<ReturnType<typeof signIn>>;

const devices = async (ask: Ask, filter: object = {}): Promise<DeviceRecord[]> =>
  (await ask('/device/list_v3', { showRobot: 1, ...filter })).result.list;
const settings = async (ask: Ask, id: unknown): Promise<DeviceSettingRecord> =>
  (await ask('/device/setDevice/v2', { id })).result;

test('every row of the settings belongs to some device, and members see only the rows for them', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const rows = new Set<string>();
  const membersRows = new Set<string>();
  let related = 0;
  // Seven pages are read, and the rows are gathered over all devices on them, as no single device
  // has to show every row.
  for (let page = 1; page < 8; page++) {
    for (const { deviceId } of await devices(owner, { page })) {
      const { showMenu = [], relationDevices, islock } = await settings(owner, deviceId);
      if (islock) expect(showMenu, 'its card leads here to be unlocked').toContain('lock');
      showMenu.forEach((row) => rows.add(row));
      related += relationDevices?.length ?? 0;
      for (const row of (await settings(member, deviceId)).showMenu!) membersRows.add(row);
    }
  }
  // Comparing with `menuRows` itself catches a newly added row that no device in the test house
  // shows.
  expect(Object.keys(menuRows).filter((row) => !rows.has(row))).toEqual([]);
  expect(related).toBeGreaterThan(0);
  expect(membersRows).toContain('timing');
  expect(membersRows).not.toContain('inactivate');
  expect(membersRows).not.toContain('lock');
});

test('a device’s settings show in every list, and ordinary members cannot change them', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const [{ deviceId: id }] = await devices(owner, { deviceName: '餐厅吊灯' });
  const [{ roomId }] = await devices(owner, { deviceName: '书房百叶帘' });
  const save = (fields: object, ask = owner) => ask('/device/saveDevice', { id, ...fields });

  // One request mixes a name, a room, a category and a plain setting, each of which must reach its
  // own place.
  await save({ name: '大吊灯', roomId, naturalClassification: 'OTHER', longestopen: 90 });
  await owner('/scene/setIstop', { id, istop: 1, type: 2 });
  // The unfiltered list has the lamp in front because it is pinned, and its floor follows from the
  // new room.
  expect((await devices(owner))[0]).toMatchObject({
    deviceName: '大吊灯',
    floorText: '2F',
    roomName: '书房',
  });
  expect((await devices(owner, { naturalClassification: 'OTHER' }))[0]).toMatchObject({ deviceId: id });
  expect(await settings(owner, id)).toMatchObject({ istop: true, longestopen: 90, roomId });

  await save({ naturalClassification: 'LIGHT', powerOnStatusValue: 1 });
  await save({ restoreFactory: 1 });
  // The reset puts `powerOnStatusValue` back from 1 to 2 but leaves the device in its room.
  expect(await settings(owner, id)).toMatchObject({ powerOnStatusValue: 2, roomId });

  // A pinned device cannot be locked, so the lock succeeds only after the pin is removed.
  expect(await owner('/device/lock', { id, islock: 1 }), 'it is pinned').toMatchObject({ code: 1 });
  await owner('/scene/setIstop', { id, istop: 0, type: 2 });
  await owner('/device/lock', { id, islock: 1 });
  expect(await owner('/device/update', { id, status: 0 })).toMatchObject({ code: 1 });

  // `showMenu` is part of the answer but not a property to save, and it fails with 500 instead of
  // the 1 of an ordinary refusal.
  expect(await save({ showMenu: 'none' })).toMatchObject({ code: 500 });
  expect(await save({ ishidden: 1 }, member)).toMatchObject({ code: 1 });
  expect(await save({ ishidden: 1 })).toMatchObject({ code: 0 });
  // Hidden devices are missing from the list even when searched by name.
  expect(await devices(owner, { deviceName: '大吊灯' })).toEqual([]);
});

test('a sensor no longer reports disabled attributes', async () => {
  const owner = await signIn();
  const [{ deviceId }] = await devices(owner, { deviceName: '书房空气检测仪' });
  const names = async () =>
    (await owner('/device/getMergeDeviceStatus/v2', { deviceId })).result.airQualityList.map(
      ({ name }: { name: string }) => name,
    );
  expect(await names()).toContain('噪音');
  await owner('/device/disableAttributes', { deviceId, disabledAttributes: 'noise,CO2' });
  expect(await names()).not.toContain('噪音');
  const { list } = (await owner('/device/getAttributes', { deviceId })).result;
  // The 2 marks the first attribute, which stays on, and the two zeros are the disabled ones,
  // noise and CO2.
  expect(list.map(({ state }: { state: number }) => state)).toEqual([2, 1, 1, 1, 0, 1, 0]);
});
