/*
 * Checks, through the cloud's own endpoints, three ways in which a key comes to control something:
 * a Wi-Fi panel key bound to one function of a lamp, a Zigbee key bound to a set of lamps, and a
 * wireless switch bound by pressing it while the cloud listens. The tests share one test cloud,
 * but each signs in for itself. Effects are read back through later requests, so a binding counts
 * only once it shows in a list or in a lamp's status.
 */
import { expect, test } from 'vitest';
import type { WifiPanelBindCandidate } from '../../../src/contract/switchPanel/wallKey';
import type { WirelessSwitchBinding } from '../../../src/contract/switchPanel/wirelessSwitch';
import { testCloud } from '../../testCloud';

const house = testCloud();

test('a key of a Wi-Fi panel does only what it is bound to', async () => {
  const ask = await house.signIn();
  const { deviceId } = await ask.device('茶水间面板');
  const { ledList, gatewayId } = (await ask('/device/getDeviceStatus', { deviceId })).result;
  const [spare] = ledList.filter(({ name }: { name: string }) => name === '备用');
  const press = () => ask('/device/panelLedOperation', { id: spare.id });
  // A panel key has a device id of its own, by which its row is found in the list of the gateway.
  const row = async () =>
    (await ask('/controller/setmanageSecond_v2', { deviceId: gatewayId })).result.find(
      (each: { deviceId: number }) => each.deviceId === spare.id,
    );
  // A key that is not bound to anything still accepts the press.
  expect(await press()).toMatchObject({ code: 0 });

  const search = { type: 1, panelButtonId: spare.id, roomId: null, name: '客厅主灯' };
  const [lamp]: WifiPanelBindCandidate[] = (await ask('/device/getPanelBindingList', search)).result.list;
  // `executeText` and `executeKey` are parallel comma-separated lists, so the position of a text
  // in one selects its key in the other.
  const off = lamp.executeText!.split(',').indexOf('关闭');
  const binding = { panelButtonId: spare.id, deviceId: lamp.id, text: '关闭' };
  // A function that the lamp doesn't offer is refused, although the rest of the binding is valid.
  expect(await ask('/device/bindingPanel', { ...binding, key: 'unlock' })).toMatchObject({ code: 1 });
  await ask('/device/bindingPanel', { ...binding, key: lamp.executeKey!.split(',')[off] });
  await ask('/device/saveDevice', { id: spare.id, name: '主灯关' });
  expect(await row()).toMatchObject({ name: '主灯关', bindingMsg: '设备: 客厅主灯 关闭' });

  expect(await ask.state('客厅主灯')).toMatchObject({ status: 1 });
  // Two presses tell "off" from a toggle, which would take the lamp from 1 to 0 and back to 1.
  await press();
  await press();
  expect(await ask.state('客厅主灯')).toMatchObject({ status: 0 });
});

test('one Zigbee key switches several lamps together, another one the device wired to it', async () => {
  const ask = await house.signIn();
  const { deviceId: id } = await ask.device('玄关情景面板');
  const { ledList } = (await ask('/device/getCurrentZigbeePanelButtonList', { id })).result;
  const [home, , , wired] = ledList;
  const loads = (await ask('/device/getZigbeePanelButtonList', { panelButtonId: home.id })).result.ledList;
  const idOf = (name: string) => loads.find((load: { name: string }) => load.name === name).id;
  // Without an argument, `join` separates the ids with a comma, as one string.
  const ids = [idOf('客厅主灯'), idOf('餐厅吊顶灯带')].join();
  // The wired key refuses a set of lamps, and further down it still switches its own device.
  expect(await ask('/device/bindingZigbeeScenePanel', { id: wired.id, ids })).toMatchObject({ code: 1 });
  await ask('/device/bindingZigbeeScenePanel', { id: home.id, ids });

  const lamps = async () => [
    (await ask.state('客厅主灯')).status,
    (await ask.state('餐厅吊顶灯带')).status,
    (await ask.state('玄关射灯')).status,
  ];
  expect(await lamps()).toEqual([1, 0, 0]);
  // One lamp is on and the other off, and the press turns both off. Flipping each by itself would
  // give 0 and 1. With both off, the next press turns both on.
  await ask('/device/controlCommon', { id: home.id });
  expect(await lamps()).toEqual([0, 0, 0]);
  await ask('/device/controlCommon', { id: home.id });
  await ask('/device/controlCommon', { id: wired.id });
  expect(await lamps()).toEqual([1, 1, 1]);
});

test('a switch pressed in time is bound; one that is in use only after a confirmation', async () => {
  const ask = await house.signIn();
  const { deviceId } = await ask.device('客厅主灯');
  const [toggle] = (await ask('/device/bindingOptions', { deviceId })).result;
  const target = { deviceId, ...toggle };
  // With `must: 1` the cloud starts to listen, and the result is the serial by which the outcome
  // is asked for.
  const open = async (): Promise<string> => (await ask('/device/binding', { must: 1, ...target })).result;
  const outcome = async (result: string) => (await ask('/device/bindingResult', { result })).result;
  const bound = async (): Promise<WirelessSwitchBinding[]> =>
    (await ask('/device/bindingList', { deviceId })).result;

  const nobody = await open();
  expect(await outcome(nobody)).toEqual({ status: 2 });
  // The status goes from 2, still waiting, to 0 once the time has run out. The press after that
  // must bind nothing.
  house.cloud.pass({ ms: 21_000 });
  expect(await outcome(nobody)).toEqual({ status: 0 });
  house.cloud.pressSwitch({ name: '阳台无线开关' });
  expect(await bound()).toEqual([]);

  const free = await open();
  house.cloud.pressSwitch({ name: '阳台无线开关' });
  expect(await outcome(free)).toEqual({ status: 1 });
  expect(await bound()).toMatchObject([{ name: '阳台无线开关', pressType: 1, prefix: free }]);

  const taken = await open();
  house.cloud.pressSwitch({ name: '书桌无线开关' });
  // Status 3 says what the switch is already used for. The press alone adds no binding, so the
  // count stays at 1.
  expect(await outcome(taken)).toMatchObject({ status: 3, info: expect.stringContaining('书房蓝牙台灯') });
  expect(await bound()).toHaveLength(1);
  const insist = { must: 0, mustPrefix: taken, ...target };
  // `free` belongs to a search that already ended in a binding, so it can't confirm this one.
  expect(await ask('/device/binding', { ...insist, mustPrefix: free })).toMatchObject({ code: 1 });
  await ask('/device/binding', insist);
  expect(await bound()).toHaveLength(2);

  const before = await ask.state('客厅主灯');
  house.cloud.pressSwitch({ name: '书桌无线开关' });
  // `1 - status` expects a toggle whichever state the lamp was in.
  expect((await ask.state('客厅主灯')).status).toBe(1 - before.status);
});
