/*
 * Follows one radio curtain through the cloud's requests: it takes a free number, is added,
 * paired, moved and finally removed. The steps depend on each other, since the number is checked
 * before and after, and the motor must ignore commands until it is paired.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test('a radio curtain moves once it is paired, and its number is free again when it is removed', async () => {
  const ask = await signIn();
  const { result: boxes } = await ask('/controller/setmanage_v2', { key: '全屋遥控网关' });
  const place = { gatewayId: boxes[0].devices[0].id, type: 10 };
  const numbers = async () => (await ask('/device/getRemoteDeviceSn', place)).result;
  const [sn] = await numbers();
  const { result } = await ask('/device/addRemote', { ...place, deviceName: '天窗帘', sn, roomId: '' });
  expect(result.attributeTypeName).toBe('rf-rf443-roller');
  expect(await numbers()).not.toContain(sn);
  expect(await ask('/device/addRemote', { ...place, deviceName: '另一个', sn })).not.toMatchObject({
    code: 0,
  });

  const { deviceId } = result;
  // Sends the open command and then reads the state back, since deviceStatus arrives as JSON text
  // and must be parsed.
  const open = async () => {
    await ask('/device/controlCommon', { id: deviceId, status: 1 });
    const { deviceStatus } = (await ask('/device/getDeviceStatus', { deviceId })).result;
    return JSON.parse(deviceStatus).status;
  };
  const operate = (operationType: number, matchCode = '') =>
    ask('/device/rfWindowConfig', { deviceId, operationType, matchCode });
  // The command alone must not change the state while the motor has no code.
  expect(await open()).not.toBe(1);
  expect(await operate(3)).not.toMatchObject({ code: 0 });
  // Operation 2 pairs the motor and answers with its four-character code, after which the same
  // command works.
  expect((await operate(2)).result).toMatch(/^\w{4}$/);
  expect(await open()).toBe(1);

  await ask('/device/deleteRemote', { deviceId });
  expect(await numbers()).toContain(sn);
});
