/*
 * Checks the device list and the ways to change a device through requests alone, signed in as the
 * owner or as an ordinary member. The tests share one cloud, so a change such as a new name
 * remains for those that follow.
 */
import { expect, test } from 'vitest';
import type { DeviceRecord } from '../../../src/contract/device/device';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test('the pages of the device list hold every device once', async () => {
  const owner = await signIn();
  const { result: first } = await owner('/device/list_v3', { showRobot: 1 });
  const ids = new Set(first.list.map(({ deviceId }: DeviceRecord) => deviceId));
  // The first answer already holds page 1 and tells how many pages there are.
  for (let page = 2; page <= first.totalPageNum; page++) {
    const { result } = await owner('/device/list_v3', { showRobot: 1, page });
    for (const { deviceId } of result.list) ids.add(deviceId);
  }
  const { result: counts } = await owner('/device/naturalClassification');
  // The set drops repeats, so a device shown twice in place of another would leave it smaller than
  // the counted total.
  expect(ids.size).toBe(counts.onLineCount + counts.offLineCount);
});

test('devices that are offline or locked refuse commands', async () => {
  const owner = await signIn();
  // The first of the two is offline and the second is locked; both routes to a command must refuse
  // them.
  for (const deviceName of ['负一层影音室天花板氛围灯带', '配电箱门锁']) {
    const command = { id: (await owner.device(deviceName)).deviceId, status: 1 };
    expect(await owner('/device/update', command)).toMatchObject({ code: 1 });
    expect(await owner('/device/saveDevice', command)).toMatchObject({ code: 1 });
  }
});

test('a loudspeaker takes a new name, not its song', async () => {
  const owner = await signIn();
  const { deviceId: id, deviceStatus } = await owner.device('影音室左前音箱');
  await owner('/device/saveDevice', { id, name: '左音箱' });
  // The state of a loudspeaker has a `name` too, so an unchanged `deviceStatus` shows that the new
  // name went to the device.
  expect(await owner.device('左音箱')).toMatchObject({ deviceId: id, deviceStatus });
});

test('a setting keeps its type, whatever a member sends', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const { deviceId } = await owner.device('客厅主灯');
  const fade = async () => (await owner('/device/getDeviceStatus', { deviceId })).result.lightTimePercent;
  const save = async (lightTimePercent: unknown) =>
    (await member('/device/saveDevice', { id: deviceId, lightTimePercent })).code;
  expect([await save('50'), await fade()]).toEqual([0, 50]);
  // `'half'` is not a number. `[20]` would become 20 through `Number`, so it shows that objects
  // are turned away before the conversion.
  expect([await save('half'), await save([20]), await fade()]).toEqual([1, 1, 50]);
});

test('a member cannot change the address of a camera’s pictures', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const cameras = async () =>
    (await owner('/device/list_v3', { showRobot: 1, deviceName: '玄关摄像头' })).result.list;
  const before = await cameras();
  // The first value is an object and the second a text, and neither may replace the stored
  // `cameraInfo`.
  for (const cameraInfo of [{ serialNumber: '"><script>' }, 'none'])
    expect(await member('/device/saveDevice', { id: before[0].deviceId, cameraInfo })).toMatchObject({
      code: 1,
    });
  expect(await cameras()).toEqual(before);
});
