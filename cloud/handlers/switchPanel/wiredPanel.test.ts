/*
 * Takes a wired panel through its life in the simulated cloud: created with a free number, one key
 * bound to a curtain, pressed, unbound when the curtain is removed, and finally deleted. Each step
 * needs the state left by the one before it.
 */
import { expect, test } from 'vitest';
import type { GatewayRecord } from '../../../src/contract/gateway/gateway';
import type { GatewayChildRow } from '../../../src/contract/gateway/gatewayDevices';
import { testCloud } from '../../testCloud';

const house = testCloud();

test('a new panel gets a free number, and its keys run the scenes and devices that they are bound to', async () => {
  const ask = await house.signIn();
  const boxes = await ask('/controller/setmanage_v2', { key: '有线面板网关' });
  const [{ id, serialNumber }]: GatewayRecord[] = boxes.result[0].devices;
  const panels = async (): Promise<GatewayChildRow[]> =>
    (await ask('/controller/setmanageSecond_v2', { deviceId: id })).result;
  const free = async () => (await ask('/panel/index/check', { serialNumber })).result;
  const [deviceIndex] = await free();
  const create = () =>
    ask('/panel/device/create', {
      serialNumber,
      deviceIndex,
      deviceName: '新面板',
      roomId: '',
      circuit: 2,
      firstAttributeType: 'switch_control_panel',
      secondAttributeType: 'switch-2',
    });
  // Both calls send the same deviceIndex, so the second must fail because the first has taken it.
  expect(await create()).toMatchObject({ code: 0 });
  expect(await create()).toMatchObject({ code: 1 });
  expect(await free()).not.toContain(deviceIndex);

  // The new panel's id is not taken from the creating request but looked up by name in the
  // gateway's list.
  const { deviceId } = (await panels()).find(({ name }) => name === '新面板')!;
  const key = async () => (await ask('/panel/detail', { deviceId })).result.buttons[0];
  const { buttonId: panelButtonId } = await key();
  const search = { type: 1, name: '落地窗帘', roomId: 0, panelButtonId };
  const curtain = async () => (await ask('/panel/bind/available', search)).result.list[0];
  const { id: businessId, executeKey } = await curtain();
  const binding = { panelButtonId, pressType: '1', type: 1, businessId, key: executeKey };
  // The new key is expected not to have press 3 enabled; the same binding with press 1 goes
  // through on the next line.
  expect(await ask('/panel/button/bind', { ...binding, pressType: 3 })).toMatchObject({ code: 1 });
  await ask('/panel/button/bind', binding);
  expect(await curtain()).toMatchObject({ isBinding: true });

  const position = async () => {
    house.cloud.pressKey({ panel: '新面板', key: '按键1' });
    // Ten seconds of simulated time pass so that the curtain can finish moving before its position
    // is read.
    house.cloud.pass({ ms: 10_000 });
    const { result } = await ask('/device/getDeviceStatus', { deviceId: businessId });
    return JSON.parse(result.deviceStatus).unwind;
  };
  const [first, second] = [await position(), await position()];
  // Sorting makes the starting position irrelevant: two presses must reach both ends, 0 and 100,
  // in either order.
  expect([first, second].sort()).toEqual([0, 100]);

  // Removing the curtain must also clear the key's binding to it, with no separate request to
  // unbind.
  await ask('/device/confirmUnBindDevice', { ids: [businessId] });
  expect((await key()).bindList).toEqual([]);
  await ask('/panel/del', { deviceId });
  expect(await free()).toContain(deviceIndex);
});
