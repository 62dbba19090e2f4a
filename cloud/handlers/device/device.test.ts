import { expect, test } from 'vitest';
import type { DeviceRecord } from '../../../src/contract/device/device';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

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
  for (const deviceName of ['阳台流星灯', '配电箱门锁']) {
    const { result } = await owner('/device/list_v3', { showRobot: 1, deviceName });
    const command = { id: result.list[0].deviceId, status: 1 };
    expect(await owner('/device/update', command)).toMatchObject({ code: 1 });
  }
});
