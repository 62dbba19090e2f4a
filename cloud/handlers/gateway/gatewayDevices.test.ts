/*
 * Checks the device list of a gateway by acting on it and reading the rows again: setting values,
 * letting Zigbee devices join and changing a lamp's type. Time in the test cloud moves only when a
 * test passes it, so effects that take time are observed after an explicit step.
 */
import { expect, test } from 'vitest';
import type { ElectricityBox } from '../../../src/contract/gateway/gateway';
import type { ControllerRecord, GatewayChildRow } from '../../../src/contract/gateway/gatewayDevices';
import { testCloud } from '../../testCloud';

const server = testCloud();

/**
 * Finds the gateway by its exact name in whichever box holds it. The rows are fetched anew at each
 * call, so a test can compare before and after.
 */
async function at(name: string) {
  const owner = await server.signIn();
  const boxes: ElectricityBox[] = (await owner('/controller/setmanage_v2', { key: '' })).result;
  const { id } = boxes.flatMap(({ devices = [] }) => devices).find((gateway) => gateway.name === name)!;
  const rows = async (): Promise<GatewayChildRow[]> =>
    (await owner('/controller/setmanageSecond_v2', { deviceId: id })).result;
  return { owner, id, rows };
}

test('a row’s status controls a switch or a level, whatever the device’s attribute is called', async () => {
  const { owner, rows } = await at('二楼蓝牙网关');
  const set = async (name: string, status: number) => {
    const { deviceId } = (await rows()).find((row) => row.name === name)!;
    expect(await owner('/device/update', { id: deviceId, status })).toMatchObject({ code: 0 });
    server.cloud.pass({ ms: 10_000 });
    return (await rows()).find((row) => row.name === name)!.value;
  };
  expect(await set('书房蓝牙台灯', 37)).toBe(37);
  expect(await set('书房蓝牙台灯', 0)).toBe(0);
  // For a dimmable lamp, 1 means on rather than one percent: after 37 and then 0, it comes back at
  // 37.
  expect(await set('书房蓝牙台灯', 1)).toBe(37);
  expect(await set('主卫蓝牙卷帘', 30)).toBe(30);
  expect(await set('影音室取电卡', 0)).toBe(0);
});

test('new devices join a Zigbee gateway one after the other, while its window is open', async () => {
  const { owner, id, rows } = await at('一楼Zigbee网关');
  const member = await server.signIn('13800138001');
  expect(await member('/controller/zigBeeDuration', { id, time: 120 })).toMatchObject({ code: 1 });
  const before = (await rows()).length;
  const joinedAfter = async (ms: number) => {
    server.cloud.pass({ ms });
    return (await rows()).length - before;
  };
  // The member's request was refused, so no window is open and nothing joins.
  expect(await joinedAfter(60_000)).toBe(0);
  await owner('/controller/zigBeeDuration', { id, time: 20 });
  // The window ends at 20 seconds. The first device joins at 15, and the next attempt at 30 comes
  // too late, so the count stays at 1 below.
  expect(await joinedAfter(16_000)).toBe(1);
  expect(await joinedAfter(60_000)).toBe(1);
  await owner('/controller/zigBeeDuration', { id, time: 120 });
  // Attempts 15 seconds apart would allow more than two further devices in this window; the total
  // stops at 3 because no more are waiting.
  expect(await joinedAfter(120_000)).toBe(3);
});

test('a lamp keeps its room and its state when its type changes', async () => {
  const { owner, id } = await at('多功能照明控制箱');
  const first = async (): Promise<ControllerRecord> =>
    (await owner('/device/list/children', { deviceId: id })).result[0];
  const { controllerSerialNumber, children = [] } = await first();
  const [{ deviceId }] = children;
  const change = { controllerSerialNum: controllerSerialNumber, deviceId, targetDeviceId: deviceId };
  await owner('/device/type/change', { ...change, newAttributeTypeName: 'multi-function-rgb-light' });
  // Spreading the old record pins the remaining fields, such as name, room and status; just the
  // type and its icons may differ.
  expect((await first()).children![0]).toEqual({
    ...children[0],
    attributeTypeName: 'multi-function-rgb-light',
    dayIcon: expect.stringContaining('multi-function-rgb-light'),
    nightIcon: expect.stringContaining('multi-function-rgb-light'),
  });
});
