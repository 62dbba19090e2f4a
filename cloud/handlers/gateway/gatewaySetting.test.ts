/*
 * Tests the settings of a single gateway: its restart timer, name, upgrade, replacement by a new
 * panel, and the disabling of its devices. Most tests get their gateway from withGateway and judge
 * the outcome by requesting its detail again. Restarts and upgrades take simulated time, so the
 * order of requests and clock steps decides which phase a test sees.
 */
import { expect, test } from 'vitest';
import type { GatewayRecord } from '../../../src/contract/gateway/gateway';
import type { GatewayDetail, UpgradeLogEntry } from '../../../src/contract/gateway/gatewaySetting';
import { testCloud } from '../../testCloud';

const service = testCloud();
const { signIn } = service;

/** The owner, with a gateway of the demo house. */
async function withGateway(key: string) {
  // The key has to match, because a search without results returns no box to take the first
  // gateway from. The detail is requested anew at each call, so snapshots taken before and after a
  // step are independent.
  const owner = await signIn();
  const { result } = await owner('/controller/setmanage_v2', { key });
  const { id }: GatewayRecord = result[0].devices[0];
  const detail = async (): Promise<GatewayDetail> =>
    (await owner('/controller/deviceGateway', { id })).result;
  return { owner, id, detail };
}

test('a gateway restarts by its timer, and its devices are offline meanwhile', async () => {
  const { owner, id, detail } = await withGateway('一楼Zigbee网关');
  const member = await signIn('13800138001');
  const timer = { businessId: id, businessType: 4, hour: 3, minute: 0, type: 2, cyclic: '' };
  expect(await member('/timer/create', timer)).toMatchObject({ code: 1 });
  await owner('/timer/create', timer);
  // The second timer must replace the first: the detail below shows 3:05, not 3:00.
  await owner('/timer/create', { ...timer, minute: 5 });
  expect((await detail()).timer).toMatchObject({ hour: 3, minute: 5 });

  const offline = async () => (await owner('/device/naturalClassification')).result.offLineCount;
  const before = await offline();
  // Advances the clock just to the moment of the restart, so the gateway is caught while offline;
  // 30 seconds later it is back.
  service.cloud.pass({ until: '03:05' });
  expect((await detail()).offline).toBe(1);
  // Counted before the clock moves on, as the devices are online again after the restart.
  const duringRestart = await offline();
  service.cloud.pass({ ms: 30_000 });
  expect((await detail()).offline).toBe(0);
  expect(await offline()).toBe(before);
  expect(duringRestart).toBeGreaterThan(before);
});

test('nothing in the house takes a blank name', async () => {
  const { owner, id, detail } = await withGateway('主卧床头WiFi面板');
  const { deviceId } = await owner.device('书房开关面板');
  // Tries a gateway and a device with a name of two spaces, which is not empty as a string but
  // must be refused as blank.
  for (const [path, thing] of [
    ['/device/saveGateWay', id],
    ['/device/saveDevice', deviceId],
  ])
    expect(await owner(path, { id: thing, name: '  ' })).toMatchObject({ msg: '名称不能为空' });
  expect((await detail()).name).toBe('主卧床头WiFi面板');
});

test('an upgrade takes a minute, and fails when the power goes meanwhile', async () => {
  const { owner, id, detail } = await withGateway('主卧床头WiFi面板');
  const states = async () =>
    (await owner('/controller/upgradePanelLog', { id })).result.list.map(
      ({ status }: UpgradeLogEntry) => status,
    );
  const upgrade = () => owner('/controller/upgradePanel', { id, currentVersion: '', newVersion: '' });
  await upgrade();
  // A second upgrade is refused while the first is still running.
  expect(await upgrade()).toMatchObject({ code: 1 });
  // Restarts the panel in the middle of the upgrade, which stands for the loss of power.
  await owner('/gateway/restart', { serialNumber: (await detail()).serialNumber });
  service.cloud.pass({ ms: 60_000 });
  // Status 3 is a failed upgrade, after which the new version is still on offer.
  expect([await states(), (await detail()).hasNewVersion]).toEqual([[3], 1]);
  await upgrade();
  // The log has the latest attempt first: 1 is the one now running, before the failed 3. It turns
  // into 2 when it succeeds.
  expect(await states()).toEqual([1, 3]);
  service.cloud.pass({ ms: 60_000 });
  expect([await states(), (await detail()).hasNewVersion]).toEqual([[2, 3], 0]);
});

test('a new panel takes over the devices and settings of the old one', async () => {
  const { owner, id, detail } = await withGateway('主卧床头WiFi面板');
  // Changes a setting before the snapshot, so the comparison below covers a value that was set by
  // hand.
  await owner('/controller/updatePanel', { id, type: 1, addr485: 99 });
  const before = await detail();
  const spare = async () => (await owner('/controller/getWifiPanelGateway', { offline: 0 })).result;
  const [{ id: newId, serialNumber }] = await spare();
  await owner('/controller/updateSerialNumber', { id, newId });
  const after = await detail();
  // The id and everything else stay the same; the serial number is that of the new panel, and the
  // mac is compared separately because its new value is not known here.
  expect(after).toEqual({ ...before, serialNumber, mac: after.mac });
  expect(after.mac).not.toBe(before.mac);
  // The panel that took over is no longer offered as a spare.
  expect(await spare()).toEqual([]);
});

test('devices are disabled and enabled again; those that scenes use need a confirmation', async () => {
  const { owner, id, detail } = await withGateway('一楼Zigbee网关');
  const list = async () => (await detail()).list!;
  const stopped = async () => (await list()).filter(({ isStop }) => isStop).map((device) => device.id);
  // The ids passed are those that stay enabled; the gateway's other devices are disabled. An empty
  // list thus asks to disable them all.
  const keep = (ids: unknown[]) => owner('/controller/functionV2', { parentId: id, deviceIds: ids.join() });
  const all = (await list()).map((device) => device.id);

  const refused = await keep([]);
  // The refusal is complete: devices that no scene uses are not disabled either.
  expect([refused.code, await stopped()]).toEqual([1000, []]);
  const used = refused.result.map(({ deviceId }: { deviceId: number }) => deviceId);
  const unused = all.filter((each) => !used.includes(each));
  // With the used devices kept, the request affects none of the scenes and passes without
  // confirmation.
  expect(await keep(used)).toMatchObject({ code: 0 });
  expect(await stopped()).toEqual(unused);
  // Confirming for devices that are still to be disabled leaves them in the gateway's list as
  // stopped, which is why the ids can be enabled again next.
  await owner('/device/confirmUnBindDevice', { ids: used });
  expect(await stopped()).toEqual(all);
  await keep(all);
  expect(await stopped()).toEqual([]);
  // Enabling a device does not bring back its place in the scenes, which it lost at the
  // confirmation.
  expect((await owner('/device/setDevice/v2', { id: used[0] })).result.sceneList).toEqual([]);
});

test('a device without a room still has none when it is enabled again', async () => {
  const owner = await signIn();
  await owner('/house/changeUpdate', { id: 3 });
  const [{ id: serial, list }] = (await owner('/device/discoverDevice')).result;
  // Binds the gateway with one of its devices, both fresh from discovery, in the house switched to
  // above.
  await owner('/device/discoverDeviceBind', { idList: [serial, list[0].id] });
  const [{ devices }] = (await owner('/controller/setmanage_v2', { key: '' })).result;
  const names = async () =>
    (await owner('/device/list_v3', { showRobot: 1 })).result.list.map(
      ({ deviceName }: { deviceName: string }) => deviceName,
    );
  const before = await names();
  const { result } = await owner('/controller/deviceGateway', { id: devices[0].id });
  // Disables the device with an empty list, then enables it by its id, in that order.
  for (const deviceIds of ['', String(result.list[0].id)])
    await owner('/controller/functionV2', { parentId: result.list[0].parentId, deviceIds });
  // The device list must be the same as before the round trip, in names and in order.
  expect(await names()).toEqual(before);
});
