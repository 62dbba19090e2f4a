/*
 * Sends the same lock data several times and checks that the device list still shows a single
 * lock.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test('a lock is added once, however often its key is sent, and to one house only', async () => {
  const ask = await signIn();
  const lock = { lockData: 'SNO_24D0412/key', lockAlias: '入户门锁', houseId: '1' };
  const send = async (body: object) => (await ask('/wifi/lock/initialize', { ...lock, ...body })).code;
  const locks = async () =>
    (await ask('/device/list_v3', { deviceName: '入户门锁', showRobot: 1 })).result.list;

  // Without a key after the slash the data is refused.
  expect(await send({ lockData: 'SNO_24D0412' })).toBe(1);
  // A null house falls back to the account's current one, so the repeat is accepted too.
  expect([await send({}), await send({}), await send({ houseId: null })]).toEqual([0, 0, 0]);
  expect(await locks()).toMatchObject([{ deviceName: '入户门锁', attributeTypeName: 'iot-ttlock' }]);
  expect(await send({ houseId: 2 })).toBe(1);
});
