/*
 * Checks what members may see and do, and what their phones are told when that changes. Most tests
 * begin with start, which signs in the owner and a child and offers a way to save changes to that
 * child as the owner. Pushed messages are collected through a real socket and polled, because they
 * arrive on their own after the request. Temporary access is tested by moving the cloud's clock.
 */
import { expect, test } from 'vitest';
import { WebSocket } from 'ws';
import type { DeviceRecord } from '../../../src/contract/device/device';
import type { MemberRecord } from '../../../src/contract/house/member';
import type { GrantRecord } from '../../../src/contract/places';
import { testCloud } from '../../testCloud';

const home = testCloud();
type Ask = Awaited<ReturnType<typeof home.signIn>>;

const phone = '13800138001';
async function start() {
  const [owner, child] = [await home.signIn(), await home.signIn(phone)];
  const { result } = await owner('/account/memberPermission/list');
  const { id } = result.find((member: MemberRecord) => member.phone === phone);
  // Sends the required phone and type along with each change; since change is spread last, it can
  // replace them, as { type: 1 } does below.
  const save = (change: object) =>
    owner('/account/memberPermission/createAndUpdate', { id, phone, type: 2, ...change });
  return { owner, child, id, save };
}
const namesOf = (rows: { name?: string; deviceName?: string }[]) =>
  rows.map(({ name, deviceName }) => name ?? deviceName);
const devicesOf = async (ask: Ask): Promise<DeviceRecord[]> =>
  (await ask('/device/list_v3', { showRobot: 1 })).result.list;
const houseOf = async (ask: Ask) => (await ask('/home/houseInfo')).result?.name;

test('an ordinary member sees only what was granted, in every list', async () => {
  const { owner, child, id, save } = await start();
  const groups = (await owner('/controller/ListSetmanage', { accountId: id })).result;
  const all: GrantRecord[] = groups.flatMap(({ list }: { list: GrantRecord[] }) => list);
  const lamp = all.find(({ name }) => name === '玄关射灯')!;
  const other = all.find(({ name }) => name === '客厅主灯')!;
  // Asked before the grant, to compare with the same list afterwards.
  const rooms = await child('/room/listV2', { type: 2 });
  // Only devices is sent, so the child's granted rooms and messages stay as they were.
  await save({ devices: String(lamp.id) });

  expect(namesOf(await devicesOf(child))).toEqual(['玄关射灯']);
  expect(namesOf((await child('/home/infoTop10Favorite', { type: 1 })).result)).toEqual(['玄关射灯']);
  // A device that isn't shown can't be switched by its id either.
  expect(await child('/device/update', { id: other.id, status: 1 })).toMatchObject({ code: 1 });
  // All other scenes use devices that the child may not see.
  expect(namesOf((await child('/scene/list_v3')).result.list)).toEqual(['周末大扫除']);
  const { result: logs } = await child('/logs/list', { type: 1, page: 1, isShowTimer: false });
  // One device can have many log entries, so the names are compared as a set.
  expect(new Set(namesOf(logs))).toEqual(new Set(['玄关射灯']));
  // Granting devices doesn't shorten the list of rooms.
  expect(await child('/room/listV2', { type: 2 })).toEqual(rooms);
  expect((await owner('/message/permission', { accountId: id })).result).toMatchObject([
    { status: true },
    { status: true },
    { status: true },
  ]);
  expect((await devicesOf(owner)).length).toBeGreaterThan(1);

  // An administrator sees all devices again, although the grant of the single lamp is still
  // stored.
  await save({ type: 1 });
  expect((await devicesOf(child)).length).toBeGreaterThan(1);
});

/** Connects as that account's app, and answers the types of all messages pushed to it except device reports. */
async function listen(id: unknown) {
  // A token begins with the id of its account.
  const socket = new WebSocket(`${home.cloud.url.replace('http', 'ws')}/websocketNotify/${id}-phone`);
  // Waiting for the connection ensures that pushes caused by the caller's next request aren't
  // missed.
  await new Promise((resolve) => socket.once('open', resolve));
  const told: string[] = [];
  socket.on('message', (data) => {
    const { type } = JSON.parse(String(data));
    // Device reports, whose type ends in _data, don't belong to what a test does and would make
    // the list unpredictable.
    if (!/_data$/.test(type)) told.push(type);
  });
  // The array keeps growing after it is returned, which is why callers poll it.
  return told;
}

test('phones are told at once about new members and changed rights', async () => {
  const { owner, id, save } = await start();
  const friend = { id: 4, phone: '13800138003' };
  // The order of the ids here is the order of the lists expected at the end.
  const told = await Promise.all([1, 3, friend.id, id].map(listen));
  await save({ rooms: '1001', devices: '1001' });
  // The grants are the same as before, so the member must not be told a second time.
  await save({ rooms: '1001', devices: '1001', isEnabled: true });
  const code = await home.codeFor(friend.phone, 2);
  // There is no id, so this adds the friend as a new member, confirmed by a code for their phone.
  const joining = { phone: friend.phone, type: 2, code, isEnabled: true };
  await owner('/account/memberPermission/createAndUpdate', joining);
  // Both managers hear of the newcomer, who had no house and is therefore moved into this one.
  const [manager, houseless, member] = [['join_house'], ['change_house'], ['refresh_floor']];
  await expect.poll(() => told).toEqual([manager, manager, houseless, member]);
});

test('a disabled member is told and loses access until they are enabled again', async () => {
  const { child, id, save } = await start();
  const told = await listen(id);
  await save({ isEnabled: false });
  await expect.poll(() => told).toEqual(['disabled_member']);
  expect(await houseOf(child)).toBeUndefined();
  expect(await child('/device/list_v3', { showRobot: 1 })).toMatchObject({ code: 1 });
  await save({ isEnabled: true });
  // Disabling left the child without a house, so enabling moves them back in and tells them so.
  await expect.poll(() => told).toEqual(['disabled_member', 'change_house']);
  expect(await houseOf(child)).toBe('云栖花园');
});

test('a temporary member keeps access until the end of the last day, and is then told', async () => {
  const { child, id, save } = await start();
  const day = 86_400_000;
  // The Swedish locale writes dates as year-month-day, here for the calendar day in Shanghai.
  const tomorrow = new Date(Date.now() + day).toLocaleDateString('sv', { timeZone: 'Asia/Shanghai' });
  // The empty start clears any first day, so only the end limits access.
  await save({ startTime: '', endTime: tomorrow });
  const told = await listen(id);
  // The clock is now somewhere within the last day, which still counts; the next step passes its
  // end whatever the hour.
  home.cloud.pass({ ms: day });
  expect(await houseOf(child)).toBe('云栖花园');
  home.cloud.pass({ ms: day });
  // No request triggers this message: it comes from the check that was scheduled for the end.
  await expect.poll(() => told).toEqual(['disabled_member']);
  expect(await houseOf(child)).toBeUndefined();
});

test('administrators manage only ordinary members, who manage nobody', async () => {
  const { child, id, save } = await start();
  const administrator = await home.signIn('13800138002');
  const paths = ['createAndUpdate', 'delete'].map((path) => `/account/memberPermission/${path}`);
  for (const path of paths) {
    // An administrator can't manage themselves, as they are an administrator too. The owner isn't
    // found as a member at all, and the child may not even manage their own entry.
    expect(await administrator(path, { id: 3, phone: '13800138002', type: 2 })).toMatchObject({ code: 1 });
    expect(await administrator(path, { id: 1, phone: '13800138000', type: 2 })).toMatchObject({ code: 1 });
    expect(await child(path, { id, phone, type: 2 })).toMatchObject({ code: 1 });
  }
  // Raising an ordinary member to administrator is refused as well, since the wanted type counts
  // too.
  expect(await administrator(paths[0], { id, phone, type: 1 })).toMatchObject({ code: 1 });
  // Deleting an ordinary member is allowed, after which the owner's save no longer finds them.
  await administrator(paths[1], { id });
  expect(await save({})).toMatchObject({ msg: '成员不存在' });
});
