/*
 * Presses numbered remote keys on three televisions and compares the resulting state. Each case
 * gives the brand to send, the keys, the number of the power key and what the television should
 * show afterwards.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test.each([
  // The number of a key differs between the box's own remote and that of a brand.
  ['客厅电视', undefined, [20, 21, 18], 10, { channel: 2, volume: 22, mute: 1 }],
  ['影音室巨幕电视', '澄光', [7, 15, 17, 30], 11, { channel: 8, volume: 22, picture: '星空影院' }],
  ['儿童房电视遥控', null, [0, 16, 18], 11, { channel: 9, volume: 18 }],
])('%s, told as %s, obeys its remote', async (deviceName, brand, numbers, power, becomes) => {
  const ask = await signIn();
  const { deviceId: id } = await ask.device(deviceName);
  const press = (number: number, as: unknown = brand) =>
    ask('/device/controlCommon', { id, number, brand: as });
  const state = () => ask.state(deviceName);

  for (const number of numbers) expect(await press(number)).toMatchObject({ code: 0 });
  expect(await state()).toMatchObject({ status: 1, ...becomes });
  await press(power);
  // The same keys are pressed again with the television off. They must leave channel and volume as
  // they were.
  for (const number of numbers) await press(number);
  expect(await state()).toMatchObject({ status: 0, ...becomes });
  if (brand === undefined) return;

  // Under another brand the power number must not reach the television. Sent with the brand that
  // the cloud reports, it turns it on.
  await press(power, '北屿');
  expect((await state()).status).toBe(0);
  const brands = (await ask('/device/getTVBrand', { deviceId: id })).result;
  await press(power, brands.brand);
  expect((await state()).status).toBe(1);
  expect(brands.brandList.split(',')).toContain(brands.brand);
});
