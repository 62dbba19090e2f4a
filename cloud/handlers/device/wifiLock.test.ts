/*
 * Exercises the lock's endpoints through a signed-in test client, while cloud.tryLock plays
 * somebody standing at the door with a code, card or finger. Time moves only where a test calls
 * cloud.pass, so opening hours and automatic locking can be checked to the second. Requests go
 * through atTheLock, which adds the lock's id, except where other endpoints are shown to refuse a
 * lock.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const house = testCloud();
const lock = '阳台门锁';

/** Returns a function that sends requests for the balcony's lock. */
async function atTheLock(phone?: string) {
  const ask = await house.signIn(phone);
  const { deviceId } = await ask.device(lock);
  return (path: string, body: object = {}) => ask(`/wifi/lock/${path}`, { deviceId, ...body });
}

test('a door opens to whoever is registered, at their hours, and locks itself after its time', async () => {
  const { cloud } = house;
  const ask = await atTheLock();
  const isOpen = async () => (await ask('detail')).result.lockState === 1;
  // The hours begin 3,600,000 ms from now. After 3,540,000 ms the code is still a minute early,
  // and the next 60,000 ms bring the clock to the start.
  const startDate = Date.now() + 3_600_000;
  const hours = { startDate, endDate: startDate + 3_600_000, randomPwdType: 3 };
  const { result: code } = await ask('pwd/edit', { type: 4, keyboardPwdName: '钟点工', ...hours });
  cloud.pass({ ms: 3_540_000 });
  expect(cloud.tryLock({ lock, code })).toBe(false);
  expect(await isOpen()).toBe(false);
  cloud.pass({ ms: 60_000 });
  expect(cloud.tryLock({ lock, code })).toBe(true);
  cloud.pass({ ms: 4000 });
  // Opening again restarts the countdown: 4 s after the finger the door is still open, although 8
  // s have passed since the code, and at 5 s it is locked.
  expect(cloud.tryLock({ lock, finger: '48103522' })).toBe(true);
  cloud.pass({ ms: 4000 });
  expect(await isOpen()).toBe(true);
  cloud.pass({ ms: 1000 });
  expect(await isOpen()).toBe(false);

  // Type 12 is the automatic locking time, and -1 turns it off, so the door is still open an hour
  // later.
  await ask('setting', { type: 12, autoLockTime: -1 });
  await ask('unLock');
  cloud.pass({ ms: 3_600_000 });
  expect(await isOpen()).toBe(true);
});

test('codes, cards and fingers are valid until they are deleted', async () => {
  const { cloud } = house;
  const ask = await atTheLock();
  const now = Date.now();
  const hours = { startDate: now, endDate: now + 3_600_000, randomPwdType: 3 };
  const { result: code } = await ask('pwd/edit', { type: 4, keyboardPwdName: '快递', ...hours });
  expect(cloud.tryLock({ lock, code })).toBe(true);
  cloud.pass({ ms: 3_600_000 });
  expect(cloud.tryLock({ lock, code })).toBe(false);

  expect(cloud.tryLock({ lock, card: 77 })).toBe(false);
  await ask('identityCard/add', { startDate: 0, endDate: 0, cardName: '奶奶', cardNumber: 77 });
  // Numbers count per reader: card 77 opens the door, finger 77 does not.
  expect([cloud.tryLock({ lock, card: 77 }), cloud.tryLock({ lock, finger: 77 })]).toEqual([true, false]);
  const { result } = await ask('identityCard/list', { pageNum: 1, pageSize: 20 });
  // Deleting takes the record's id, not the card number 77, so the id is looked up in the list
  // first.
  const { cardId } = result.list.find(({ cardName }: { cardName: string }) => cardName === '奶奶');
  await ask('identityCard/delete', { cardId });
  expect(cloud.tryLock({ lock, card: 77 })).toBe(false);
});

test('an ordinary member can open the door, but gets no key or code for later', async () => {
  const ask = await atTheLock('13800138006');
  expect((await ask('unLock')).code).toBe(0);
  // The code list reads pageNo and the fingerprint list pageNum, so one body serves both.
  const page = { pageNo: 1, pageNum: 1, pageSize: 20 };
  const chosen = { type: 3, keyboardPwdName: '奶奶', keyboardPwd: '1234' };
  const finger = { fingerprintName: '奶奶', fingerprintNumber: 77 };
  for (const [path, body] of [
    ['keyGet', {}],
    ['pwd', page],
    ['pwd/edit', chosen],
    ['fingerprint/list', page],
    ['fingerprint/add', finger],
    ['delete', {}],
  ] as const) {
    // The path is compared along with the message so that a failure names the endpoint.
    expect([path, (await ask(path, body)).msg]).toEqual([path, '普通成员无法修改，请联系户主']);
  }
});

test('codes need valid hours and enough digits', async () => {
  const ask = await atTheLock();
  const code = { keyboardPwdName: '快递', randomPwdType: 3 };
  expect((await ask('pwd/edit', { ...code, type: 4 })).msg).toBe('密码有效时间有误');
  // These hours are in the right order but long past, so they fail for another reason than the
  // missing hours above.
  expect((await ask('pwd/edit', { ...code, type: 4, startDate: 1, endDate: 2 })).msg).toBe(
    '密码有效时间有误',
  );
  expect((await ask('pwd/edit', { ...code, type: 3, keyboardPwd: '12' })).msg).toBe('密码必须为4-9位数字');
});

test('only commands open a door, never settings, scenes or timers', async () => {
  const ask = await house.signIn();
  const { deviceId } = await ask.device(lock);
  const saved = await ask('/device/saveDevice', { id: deviceId, lockState: 1 });
  expect(saved.msg).toBe('设备不支持该操作');
  const timer = { businessType: 1, businessId: deviceId, type: 1, cyclic: '', hour: 3, minute: 0 };
  const timed = await ask('/timer/create', { ...timer, deviceStatus: '{"lockState":1}' });
  expect(timed.msg).toBe('设备不支持该操作');
  const { list } = (await ask('/scene/list_v3')).result;
  // The step is otherwise complete, so that the lock's state is what gets it refused. Only the
  // failure is checked, not its message.
  const step = { sceneId: list[0].id, deviceId, status: '{"lockState":"1,0"}' };
  expect((await ask('/scene/addSceneDetail', step)).code).not.toBe(0);
});
