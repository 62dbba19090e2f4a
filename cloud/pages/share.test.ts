/*
 * Tests shares from both sides: owners and members make and change them through signed-in
 * requests, while a guest has nothing but the share's id. The first test follows one share through
 * its refusals and its dates, the second tries out which values devices accept, and the last two
 * deal with who may share and what ends a share. Results are mostly read back through the owner's
 * requests or the log, not taken from the guest's answer alone.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../testCloud';

const home = testCloud();

/**
 * Without `use` the guest asks for the view and changes nothing.
 */
const visit = (shareId: string, use: object = {}) => home.post('/share', { shareId, ...use });
/**
 * The Swedish locale writes dates as year-month-day with hyphens, the form that the share requests
 * and messages use. The time zone is fixed so that the result doesn't depend on the machine.
 */
const day = (days: number) =>
  new Date(Date.now() + days * 86_400_000).toLocaleDateString('sv', { timeZone: 'Asia/Shanghai' });

test('a guest uses what was shared and nothing else, from its first day on', async () => {
  const owner = await home.signIn();
  const named = async (deviceName: string) => await owner.device(deviceName);
  const [inside, outside] = [await named('玄关射灯'), await named('客厅主灯')];
  const room = { deviceId: inside.roomId, type: 3 };
  await owner('/device/share/add', { ...room, uuid: 'key' });

  // The lamp is in another room. The refusal still comes with a result, because the view is made
  // before the request is carried out.
  const { result } = await visit('key', { device: outside.deviceId, status: 0 });
  expect(result.title).toBe('玄关');
  expect(result.scenes).toContainEqual(expect.objectContaining({ name: '回家模式' }));
  expect((await named('客厅主灯')).status).toBe(1);
  await visit('key', { device: inside.deviceId, status: 1 });
  expect((await named('玄关射灯')).status).toBe(1);
  const [{ id: scene }] = result.scenes;
  expect((await visit('key', { scene })).msg).toBe('“回家模式”已执行');
  // No scene has the id 0, yet it must count as a request and not as an absent field.
  expect((await visit('key', { scene: 0 })).msg).toBe('该场景已被移除');

  expect(await owner('/device/share/add', { ...room, uuid: ' ' })).toMatchObject({ code: 1 });
  // Hiding the device takes it out of a share that already exists: it can't be used any more and
  // is gone from the view.
  await owner('/device/saveDevice', { id: inside.deviceId, ishidden: 1 });
  const late = await visit('key', { device: inside.deviceId, status: 0 });
  expect(late.msg).toBe('该设备已被隐藏或移除');
  expect(late.result.devices).not.toContainEqual(expect.objectContaining({ name: '玄关射灯' }));

  const [{ id }] = (await owner('/device/share/list', room)).result;
  // The same day as start and end means that whole day, from 00:00 to 23:59, as the next checks
  // show.
  await owner('/device/share/update', { id, name: '客人', startDate: day(1), endDate: day(1) });
  // `toEqual` on the whole answer also proves that nothing about the room is told before the share
  // starts.
  expect(await visit('key')).toEqual({ msg: `分享将于${day(1)} 00:00开始` });
  // One day in milliseconds, which brings the cloud's clock to the shared day.
  home.cloud.pass({ ms: 86_400_000 });
  expect((await visit('key')).result.until).toContain(`${day(1)} 23:59`);
  expect(await visit('other')).toEqual({ msg: '分享已取消' });
});

test('a guest does what the page offers, with values that the device knows', async () => {
  const owner = await home.signIn();
  // Shares the device's room under the device's name and returns a function that gives just the
  // message for a use of that device. Undefined stands for success.
  const shared = async (deviceName: string) => {
    const found = await owner.device(deviceName);
    await owner('/device/share/add', { deviceId: found.roomId, type: 3, uuid: deviceName });
    return async (use: object) => (await visit(deviceName, { device: found.deviceId, ...use })).msg;
  };
  const logged = async () =>
    (await owner('/logs/list', { type: 1, page: 1, isShowTimer: false })).result.map(({ memo }: any) => memo);
  const before = await logged();
  const useLock = await shared('主卧门锁');
  const useLamp = await shared('客厅主灯');
  const useCurtain = await shared('落地窗帘');
  const refused = '分享中不能这样控制该设备';
  for (const use of [{ status: 1 }, { value: 1 }, { motion: 1 }]) expect(await useLock(use)).toBe(refused);
  // Text, a number above the maximum, an array and nothing at all. The array matters because
  // JavaScript would compare [30] like the number 30.
  for (const value of ['打开了保险柜', 101, [30], undefined]) expect(await useLamp({ value })).toBe(refused);
  expect(await useCurtain({ motion: 4 })).toBe(refused);
  // A refused use must leave no entry in the log.
  expect(await logged()).toEqual(before);
  expect(await useCurtain({ motion: 2 })).toBeUndefined();
  expect(await useLamp({ value: 30 })).toBeUndefined();
  // The newest entry comes first, so the lamp stands before the curtain.
  expect((await logged()).slice(0, 2)).toEqual(['调到 30%', '关闭']);
});

test('shares end when their owner leaves, and stay ended when they come back', async () => {
  const phone = '13800138001';
  const [owner, administrator] = [await home.signIn(), await home.signIn(phone)];
  const member = { id: 2, phone, type: 1 };
  // Each call starts from `member` again, so changes of earlier calls aren't kept unless they are
  // repeated.
  const save = (change: object) =>
    owner('/account/memberPermission/createAndUpdate', { ...member, ...change });
  await save({});
  const [door, { deviceId: id }] = ['入户智能门锁', await owner.device('入户智能门锁')];
  // Tries the share, the door code that the administrator makes below and a code that isn't
  // theirs. The last must work throughout, which shows that the lock itself still answers.
  const isOpen = async () => [
    'result' in (await visit('key')),
    home.cloud.tryLock({ lock: door, code: '246810' }),
    home.cloud.tryLock({ lock: door, code: '200618' }),
  ];
  await administrator('/device/share/add', { deviceId: 1, type: 4, uuid: 'key' });
  await administrator('/device/changeDoorPwd', { id, name: '快递', password: '246810' });
  expect(await isOpen()).toEqual([true, true, true]);

  await save({ type: 2 });
  expect(await isOpen()).toEqual([false, true, true]);
  // The type is 1 again here, since `save` starts from `member`; it is `isEnabled` alone that
  // stops both the share and the code.
  await save({ isEnabled: false });
  expect(await isOpen()).toEqual([false, false, true]);
  await save({ isEnabled: true });
  const barred = { accountId: 2, type: 1, phoneId: null };
  await owner('/account/memberLoginRecordOperation', { ...barred, status: 0 });
  // Barring the member's login closes the share but leaves their door code, unlike disabling the
  // member.
  expect(await isOpen()).toEqual([false, true, true]);
  await owner('/account/memberLoginRecordOperation', { ...barred, status: 1 });
  expect(await isOpen()).toEqual([true, true, true]);

  await owner('/account/memberPermission/delete', { id: 2 });
  const code = await home.codeFor(phone, 2);
  // The undefined id overrides the one in `member`, so this adds the same phone as a new member,
  // who must not get the old share or code back.
  expect(await save({ id: undefined, code })).toMatchObject({ code: 0 });
  expect(await isOpen()).toEqual([false, false, true]);
  expect((await owner('/device/share/list', { deviceId: 1, type: 4 })).result).toEqual([]);
});

test('an ordinary member shares nothing', async () => {
  const member = await home.signIn('13800138001');
  const [device] = (await member('/device/list_v3', { showRobot: 1 })).result.list;
  // The app gets nothing to share with, and the request below shows that asking directly is
  // refused as well.
  expect(device.shareInfo).toBeUndefined();
  expect(
    await member('/device/share/add', { deviceId: device.deviceId, type: 1, uuid: 'key' }),
  ).toMatchObject({
    code: 1,
  });
});
