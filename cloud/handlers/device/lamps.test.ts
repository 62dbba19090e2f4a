/*
 * Checks two guards around lamps: the token of the control page, and the limits of a colour
 * temperature range.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const home = testCloud();

test("a lamp's page needs a valid token, which is in no log", async () => {
  const post = async (body: string) => {
    const address = `${home.cloud.url}/admin/api/lighting/control?token=secret`;
    const headers = { 'Content-Type': 'application/json' };
    return (await fetch(address, { method: 'POST', headers, body })).json();
  };
  expect(await post('{"token":"secret","id":"1","set":{"status":1}}')).toEqual({
    msg: '登录已过期，请重新登录',
  });
  // Broken JSON provokes one fault, whose text must not repeat the token from the address.
  await post('{');
  expect(home.cloud.faults()).toEqual([expect.not.stringContaining('secret')]);
});

test('a lamp accepts no impossible range of colour temperatures', async () => {
  const owner = await home.signIn();
  const { deviceId } = await owner.device('客厅双色温筒灯');
  const set = async (value: string) =>
    (await owner('/device/setDeviceProperties', { deviceId, type: 1, value })).code;
  expect(await set('2000-2000')).toBe(0);
  // 900 lies below the lower limit of 1000, and 5000-3000 runs backwards. The stored range must
  // survive these refusals, as the next check shows.
  expect([await set('900-3000'), await set('5000-3000'), await set('')]).toEqual([1, 1, 1]);
  expect((await owner('/device/getDeviceStatus', { deviceId })).result.cctScope).toBe('2000-2000');
});
