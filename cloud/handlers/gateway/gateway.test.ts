/*
 * Sends requests to a test cloud as signed-in accounts and checks what the electricity box,
 * gateway discovery and removal endpoints answer. Results are mostly verified by asking again, so
 * a change counts as made once a later list shows it. In the answers, code 0 means done, 1 means
 * refused, and 1000 means that scenes or automations still use the device. The tests that sign in
 * a second account expect it to be refused wherever the owner is let through, without any effect
 * on the owner's following steps.
 */
import { expect, test } from 'vitest';
import type { Id } from '../../../src/contract/call';
import type { DeviceRecord } from '../../../src/contract/device/device';
import type {
  AffectedDevice,
  DiscoveredGateway,
  ElectricityBox,
} from '../../../src/contract/gateway/gateway';
import type { SmartRecord } from '../../../src/contract/smart/smart';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

type Ask = Awaited<ReturnType<typeof signIn>>;
/**
 * An empty key returns the boxes unfiltered, even those without gateways, while a search leaves
 * out boxes where nothing matches.
 */
const boxesOf = async (ask: Ask, key = ''): Promise<ElectricityBox[]> =>
  (await ask('/controller/setmanage_v2', { key })).result;
/**
 * Flattens a box to its own name followed by those of its gateways, so a box with a single gateway
 * becomes a pair such as ['二楼弱电箱', '二楼蓝牙网关'].
 */
const namesIn = (boxes: ElectricityBox[]) =>
  boxes.map(({ name, devices = [] }) => [name, ...devices.map((each) => each.name)]);

test('gateways move between boxes, and to the first one when their box is deleted', async () => {
  const owner = await signIn();
  const [first, ground] = await boxesOf(owner);
  expect(first.type).toBe(1);
  // Two gateways of the second box are moved, so the first box can receive them later without
  // having held them before.
  const ids = ground.devices!.slice(0, 2).map(({ id }) => id);

  await owner('/controller/saveElectricityBox', { name: '车库' });
  // Saving a box does not return its id, so the new box is read back as the last one in the list.
  const garage = (await boxesOf(owner)).at(-1)!;
  await owner('/controller/moveElectricityBox', { boxId: garage.id, ids: ids.join() });
  expect((await boxesOf(owner)).at(-1)!.devices!.map(({ id }) => id)).toEqual(ids);

  // The first box takes in the gateways of deleted boxes, which is why it cannot be deleted
  // itself.
  expect(await owner('/controller/deleteElectricityBox', { id: first.id })).toMatchObject({ code: 1 });
  await owner('/controller/deleteElectricityBox', { id: garage.id });
  // The first box may have gateways of its own, so the moved ones need only be among them.
  expect((await boxesOf(owner))[0].devices!.map(({ id }) => id)).toEqual(expect.arrayContaining(ids));
});

test('a search finds gateways by their own names and by those of their devices', async () => {
  const owner = await signIn();
  expect(namesIn(await boxesOf(owner, '二楼蓝牙'))).toEqual([['二楼弱电箱', '二楼蓝牙网关']]);
  // The lower-case key must find a name written with DALI, so the search may not depend on case.
  expect(namesIn(await boxesOf(owner, 'dali')).flat()).toContain('一楼弱电箱DALI照明网关');
  // Starts from whichever device is listed first and learns its gateway's name from the device
  // settings. Searching for the device must then list that gateway, although the key was taken
  // from the device.
  const { deviceName, deviceId } = (await owner('/device/list_v3', { showRobot: 1 })).result.list[0];
  const { controllerName } = (await owner('/device/setDevice/v2', { id: deviceId })).result;
  expect(namesIn(await boxesOf(owner, deviceName)).flat()).toContain(controllerName);
  expect(await boxesOf(owner, '没有这个')).toEqual([]);
});

test('a new gateway is found until a house binds it, and its devices only come with it', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const find = async (): Promise<DiscoveredGateway[]> => (await owner('/device/discoverDevice')).result;
  const bind = (ask: Ask, ...idList: Id[]) => ask('/device/discoverDeviceBind', { idList });
  // Keeps the first group found for binding, and the rest to compare with what is left afterwards.
  const [{ id, name, list = [] }, ...others] = await find();
  // A device chosen without its gateway is refused, and nothing may be installed by that, since
  // the same id is bound successfully two steps later.
  expect(await bind(owner, list[0].id)).toMatchObject({ code: 1 });
  expect(await bind(member, id)).toMatchObject({ code: 1 });
  // The device stands before its gateway here, which shows that the order of the ids does not
  // matter.
  expect(await bind(owner, list[0].id, id)).toMatchObject({ code: 0 });
  expect(await find()).toEqual(others);

  const gateway = (await boxesOf(owner, name))[0].devices![0];
  // Just the one chosen device has come along with the gateway.
  const devices = (await owner('/controller/setmanageSecond_v2', { deviceId: gateway.id })).result;
  expect(devices).toMatchObject([{ name: list[0].name }]);
});

test('removing a gateway removes its devices from the house, its scenes and its automations', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  expect(await member('/controller/setmanage_v2', { key: '' })).toMatchObject({ code: 1 });
  const { id, name } = (await boxesOf(owner, '一楼Zigbee'))[0].devices![0];
  expect(await member('/device/delGatewayV2', { id })).toMatchObject({ code: 1 });

  // The first request removes nothing: it answers with the devices in use, and the same gateway id
  // is still valid for the confirmation below.
  const refused = await owner('/device/delGatewayV2', { id });
  const affected: AffectedDevice[] = refused.result;
  expect(refused.code).toBe(1000);
  // Collects the device ids from the details of every listed rule by searching their JSON text, so
  // the depth at which an action is nested is irrelevant. The pattern accepts an id with or
  // without quotes, and yields strings.
  const devicesOfRules = async () => {
    const list: SmartRecord[] = (await owner('/intelligent/list')).result;
    const rules = await Promise.all(
      list.map(({ intelligentId }) => owner('/intelligent/detail', { intelligentId, isRecommand: 0 })),
    );
    return [...JSON.stringify(rules).matchAll(/"deviceId":"?(\d+)/g)].map(([, id]) => id);
  };
  const ids = affected.map(({ deviceId }) => String(deviceId));
  // Makes sure that the rules do mention these devices beforehand; otherwise the empty result at
  // the end would prove nothing.
  expect((await devicesOfRules()).filter((each) => ids.includes(each))).not.toEqual([]);
  expect(await member('/device/confirmUnBindDevice', { ids: [id] })).toMatchObject({ code: 1 });
  expect(await owner('/device/confirmUnBindDevice', { ids: [id] })).toMatchObject({ code: 0 });

  expect(namesIn(await boxesOf(owner)).flat()).not.toContain(name);
  expect((await devicesOfRules()).filter((each) => ids.includes(each))).toEqual([]);
});

test('a device that scenes use is only removed once that is confirmed, along with its actions', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const named = async (deviceName: string): Promise<DeviceRecord | undefined> =>
    await owner.device(deviceName);
  const { deviceId: id } = (await named('玄关射灯'))!;
  expect(await member('/device/delV2', { id, type: 1 })).toMatchObject({ code: 1 });

  const refused = await owner('/device/delV2', { id, type: 1 });
  const [{ scene, intelligent }]: AffectedDevice[] = refused.result;
  expect(refused.code).toBe(1000);
  expect(scene).toContainEqual({ name: '回家模式', floor: 1, floorText: '1F', roomName: '玄关' });
  expect(intelligent).not.toHaveLength(0);
  // The refusal must have left the device in place.
  expect(await named('玄关射灯')).toBeDefined();

  // Reads the number of devices in the scene afresh, so that the removed device's action shows as
  // one less.
  const countOf = async () => {
    const { list } = (await owner('/scene/list_v3', { sceneName: '回家模式' })).result;
    return list[0].deviceCount;
  };
  const before = await countOf();
  expect(await owner('/device/confirmUnBindDevice', { ids: [id] })).toMatchObject({ code: 0 });
  expect(await named('玄关射灯')).toBeUndefined();
  expect(await countOf()).toBe(before - 1);

  // A device that no scene or automation uses goes at the first request, with no confirmation.
  const { deviceId: unused } = (await named('客厅鱼缸'))!;
  expect(await owner('/device/delV2', { id: unused, type: 1 })).toMatchObject({ code: 0 });
  expect(await named('客厅鱼缸')).toBeUndefined();
});
