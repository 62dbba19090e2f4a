import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const house = testCloud();
const lock = '阳台门锁';

/** Answers how to ask something about the balcony's lock. */
async function atTheLock() {
  const ask = await house.signIn();
  const { result } = await ask('/device/list_v3', { deviceName: lock, showRobot: 1 });
  return (path: string, body: object = {}) =>
    ask(`/wifi/lock/${path}`, { deviceId: result.list[0].deviceId, ...body });
}

test('a door opens to whoever is registered, at their hours, and locks itself after its time', async () => {
  const { cloud } = house;
  const ask = await atTheLock();
  const isOpen = async () => (await ask('detail')).result.lockState === 1;
  cloud.pass({ until: '12:59' });
  expect(cloud.tryLock({ lock, code: '48291637' })).toBe(false);
  expect(await isOpen()).toBe(false);
  cloud.pass({ until: '13:00' });
  expect(cloud.tryLock({ lock, code: '48291637' })).toBe(true);
  cloud.pass({ ms: 4000 });
  expect(cloud.tryLock({ lock, finger: '48103522' })).toBe(true);
  cloud.pass({ ms: 4000 });
  expect(await isOpen()).toBe(true);
  cloud.pass({ ms: 1000 });
  expect(await isOpen()).toBe(false);

  await ask('setting', { type: 12, autoLockTime: -1 });
  await ask('unLock');
  cloud.pass({ ms: 3_600_000 });
  expect(await isOpen()).toBe(true);
});

test('codes, cards and fingers count from when they are registered until they are deleted', async () => {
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
  expect([cloud.tryLock({ lock, card: 77 }), cloud.tryLock({ lock, finger: 77 })]).toEqual([true, false]);
  const { result } = await ask('identityCard/list', { pageNum: 1, pageSize: 20 });
  const { cardId } = result.list.find(({ cardName }: { cardName: string }) => cardName === '奶奶');
  await ask('identityCard/delete', { cardId });
  expect(cloud.tryLock({ lock, card: 77 })).toBe(false);
});
