/*
 * Takes a self-learning remote from creation to the removal of its only key. In between, the key
 * is learned from another remote, named, and used to switch on a real fan. The order matters,
 * because each step works with the button id or the code that an earlier one left behind.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const house = testCloud();

test('a self-learning remote learns its keys one by one, each within a limited time', async () => {
  const ask = await house.signIn();
  const { result: made } = await ask('/device/createRIStudyDevice');
  const { deviceId } = made;
  const keys = async () =>
    JSON.parse((await ask('/device/getDeviceStatus', { deviceId })).result.deviceStatus);
  expect(await keys()).toEqual([]);
  await ask('/device/saveRIStudyButton', { deviceId });
  const [{ id: buttonId }] = await keys();
  const key = { deviceId, buttonId };
  // No other key supplies a code under the new key's default name, so there is nothing to copy.
  expect(await ask('/device/checkmark', key)).toMatchObject({ code: 1 });

  const start = async () => (await ask('/device/bindingRIStudy', key)).result;
  const statusOf = async (prefix: string) =>
    (await ask('/device/bindingRIStudyResult', { deviceId, prefix })).result.status;
  // Starting again replaces the first attempt: its prefix reports 0, failed, while the second
  // reports 2, still listening.
  const [first, second] = [await start(), await start()];
  expect(await statusOf(first)).toBe(0);
  expect(await statusOf(second)).toBe(2);
  // Pressing the key of the fan's own remote is what ends the wait with status 1.
  house.cloud.pressRemote({ remote: '书房风扇遥控', key: '电源' });
  expect(await statusOf(second)).toBe(1);

  // With a button id the same request renames the key instead of adding one.
  await ask('/device/saveRIStudyButton', { ...key, name: '风扇' });
  expect(await keys()).toEqual([{ id: buttonId, name: '风扇', study: 1 }]);
  // The learned code is replayed, so the fan in the study must really switch on.
  await ask('/device/controlCommon', { deviceId, number: buttonId });
  expect(house.cloud.lookAt({ appliance: '书房落地扇' })).toMatchObject({ status: 1 });
  await ask('/device/deleteRIStudyButton', key);
  expect(await ask('/device/controlCommon', { deviceId, number: buttonId })).toMatchObject({
    msg: '该按键未配置',
  });
});
