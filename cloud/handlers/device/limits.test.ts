/*
 * Follows a lamp with a limit on its time alight, moving the test cloud's clock by hand. The limit
 * is in minutes, so 61 seconds are just over a limit of 1.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const stage = testCloud();

test('a lamp goes off when its longest time is over, counted from when it came on', async () => {
  const owner = await stage.signIn();
  const lamp = async () => await owner.device('餐厅吊灯');
  const { deviceId: id } = await lamp();
  const pass = (seconds: number) => stage.cloud.pass({ ms: seconds * 1000 });

  await owner('/device/update', { id, status: 1 });
  await owner('/device/saveDevice', { id, longestopen: 1 });
  pass(61);
  expect(await lamp()).toMatchObject({ status: 0 });

  await owner('/device/update', { id, status: 1 });
  pass(40);
  // Dimming after 40 seconds must not restart the count: 40 + 21 = 61 seconds since switching on.
  await owner('/device/update', { id, value: 30 });
  expect(await lamp()).toMatchObject({ status: 1 });
  pass(21);
  expect(await lamp(), 'dimmed meanwhile').toMatchObject({ status: 0 });

  await owner('/device/update', { id, status: 1 });
  // A limit of 0 means none.
  await owner('/device/saveDevice', { id, longestopen: 0 });
  pass(61);
  expect(await lamp()).toMatchObject({ status: 1 });
});
