/*
 * Walks through the choice of a code set for an air conditioner, from brand to protocol to remote,
 * and checks which choices still move the device. The steps build on each other: the temperature
 * after each one shows whether the last choice took effect.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test('only the codes of its own remote move an air conditioner', async () => {
  const ask = await signIn();
  const called = async () => await ask.device('儿童房空调');
  const device = { deviceId: (await called()).deviceId, categoryId: 1 };
  // Empty strings leave a level open, so each call answers with the options of the first level
  // that isn't given yet.
  const options = async (given: object = {}) =>
    (await ask('/device/queryRemoteCommand', { ...device, brandId: '', protocol: '', remote: '', ...given }))
      .result;
  const warmTo = async (temperature: number) => {
    await ask('/device/controlCommon', { id: device.deviceId, temperature });
    return JSON.parse((await called()).deviceStatus).temperature;
  };
  expect(await warmTo(20)).toBe(20);
  const { result: before } = await ask('/device/queryControlConfig', device);

  const brand = (await options()).find(({ brandName }: { brandName: string }) => brandName === '清岚');
  const [{ protocol }] = await options(brand);
  const [{ remote }] = await options({ ...brand, protocol });
  const [{ id: remoteId, remoteMap }] = await options({ ...brand, protocol, remote });
  const choice = { ...device, brandId: brand.brandId, protocol, remote, remoteMap, remoteId };
  // One field from the old set makes the choice inconsistent. It must be refused, and the old set
  // must stay in use, so 22 still arrives.
  expect(await ask('/device/ifControlConfig', { ...choice, remoteMap: before.remoteMap })).not.toMatchObject({
    code: 0,
  });
  expect(await warmTo(22)).toBe(22);
  expect(await ask('/device/ifControlConfig', choice)).toMatchObject({ code: 0 });
  // The device ignores the codes of another remote and stays at 22.
  expect(await warmTo(24)).toBe(22);

  // The saved set calls its id `id`, but the request expects it as remoteId.
  const { id, ...saved } = before;
  await ask('/device/ifControlConfig', { ...saved, ...device, remoteId: id });
  expect(await warmTo(24)).toBe(24);
});
