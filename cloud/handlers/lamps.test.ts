/*
 * Checks through the cloud's requests which ranges of white a lamp accepts.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../testCloud';

const home = testCloud();

test('the whites of a lamp stay within what there is', async () => {
  const owner = await home.signIn();
  const { result } = await owner('/device/list_v3', { showRobot: 1, deviceName: '客厅双色温筒灯' });
  const [{ deviceId }] = result.list;
  const set = async (value: string) =>
    (await owner('/device/setDeviceProperties', { deviceId, type: 1, value })).code;
  expect(await set('2000-2000')).toBe(0);
  // Refused are 900-3000, a range that runs backwards and an empty one; equal ends passed above.
  // The next line shows that refusals keep the earlier range.
  expect([await set('900-3000'), await set('5000-3000'), await set('')]).toEqual([1, 1, 1]);
  expect((await owner('/device/getDeviceStatus', { deviceId })).result.cctScope).toBe('2000-2000');
});
