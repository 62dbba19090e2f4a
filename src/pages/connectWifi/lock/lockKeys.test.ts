/*
 * Plays the Bluetooth kit and the cloud around the real `initialiseLock`, `keptLocks` and
 * `uploadLock`, to check who sees a key and when it is forgotten. A test starts an initialization,
 * then speaks for the lock through `kit.answer` and for the cloud through `cloudSays`. Unanswered
 * requests stay in `lockKeys` from one test to the next, so an answer must go to the lock asked
 * last.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LocalStorageKeys } from '../../../config/constants';
import { TevoTTLockUtils, type LockEvents } from '../../../native/nearby/doorLock';
import { holdBluetooth } from '../../../native/nearby/useBluetooth';
import { keyValueStore } from '../../../native/keyValueStore';
import { callCloud } from '../../../network/callCloud';
import { UserTokenStore } from '../../../network/userTokenStore';
import { withReport } from './foundLocks';
import { initialiseLock, keptLocks, uploadLock, type KeptLock } from './lockKeys';

const kit = vi.hoisted(() => ({ answer: (_event: LockEvents['InitLockDevice']) => {} }));
vi.mock('../../../network/callCloud');
vi.mock('../../../native/nearby/doorLock', () => ({
  TevoTTLockUtils: {
    on: (_: string, listener: typeof kit.answer) => (kit.answer = listener),
    initLockList: vi.fn(),
    stopBTService: vi.fn(),
  },
}));

async function enter(id: number, houseId: string) {
  await UserTokenStore.save({ token: `t${id}`, id });
  await keyValueStore.setItem(LocalStorageKeys.kHouseId, houseId);
}
const initialise = async (lockMac: string) => {
  // The promise is wrapped in an object, since an async function that returned it bare would wait
  // for an answer that the test gives later.
  const result = initialiseLock({ lockMac, lockAlias: lockMac, isSettingMode: true });
  // The owner is read before the lock is asked, so the request comes a little later. Clearing the
  // count makes the next call wait for its own request.
  await vi.waitFor(() => expect(TevoTTLockUtils.initLockList).toHaveBeenCalled());
  vi.mocked(TevoTTLockUtils.initLockList).mockClear();
  return { result };
};
const cloudSays = (ok: boolean) => vi.mocked(callCloud).mockResolvedValueOnce({ ok, msg: '' } as never);
const waiting = async () => (await keptLocks()).map(({ lockData }) => lockData);

beforeEach(() => {
  vi.clearAllMocks();
  localStorage.clear();
  return enter(1, '1');
});

test('the only key of a lock is kept for its account and its house until the cloud has it', async () => {
  const { result } = await initialise('A');
  // Somebody else signs in before the lock answers.
  await enter(2, '1');
  kit.answer({ state: '1', lockData: 'key A' });
  const lock = (await result) as KeptLock;
  // The owner was read before the lock was asked, so the key belongs to account 1 and house 1.
  // Neither account 2 nor house 2 may see it.
  expect(await waiting()).toEqual([]);
  await enter(1, '2');
  expect(await waiting()).toEqual([]);
  await enter(1, '1');
  expect(await waiting()).toEqual(['key A']);

  cloudSays(false);
  expect(await uploadLock(lock)).toBe(false);
  expect(await waiting()).toEqual(['key A']);
  cloudSays(true);
  expect(await Promise.all([uploadLock(lock), uploadLock(lock)])).toEqual([true, true]);
  // One refused request, and one that both simultaneous calls share.
  expect(callCloud).toHaveBeenCalledTimes(2);
  expect(vi.mocked(callCloud).mock.lastCall?.[1]).toEqual({
    lockData: 'key A',
    lockAlias: 'A',
    houseId: '1',
  });
  expect(await waiting()).toEqual([]);
});

test('a lock that never answers does not keep the Bluetooth service', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const leave = holdBluetooth();
  void initialiseLock({ lockMac: 'silent', lockAlias: '', isSettingMode: true });
  // Gives `initialiseLock` time to take its own hold before `leave` ends the first one. Its limit
  // of 60,000 ms starts within this second.
  await vi.advanceTimersByTimeAsync(1000);
  leave();
  expect(TevoTTLockUtils.stopBTService).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(TevoTTLockUtils.stopBTService).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

test('a lock that was reset keeps the new key alone, and a lock that never answers gets no key of another lock', async () => {
  await initialise('silent');
  for (const lockData of ['old', 'new']) {
    const { result } = await initialise('B');
    kit.answer({ state: '1', lockData });
    await result;
  }
  // The silent lock's resolver lies below those of B, which are pushed later and popped first.
  expect(await keptLocks()).toMatchObject([{ lockMac: 'B', lockData: 'new' }]);
  const { result } = await initialise('C');
  kit.answer({ error: '距离太远' });
  expect(await result).toEqual({ error: '距离太远' });
  expect(await waiting()).toEqual(['new']);
});

test('a lock stands once in the list, with all that it has reported so far', () => {
  const found = [
    { lockName: 'nobody' },
    { lockMac: 'A', lockVersion: '5.3', isSettingMode: '0' },
    { lockMac: 'B' },
    { lockMac: 'A', lockName: 'S5', isSettingMode: '1' },
    { lockMac: 'A' },
  ].reduce(withReport, []);
  // A stays first because it is replaced in place: version 5.3 comes from its first report, name
  // and setting mode from its second, and the last, bare one erases nothing.
  expect(found).toEqual([
    { lockMac: 'A', lockName: 'S5', lockVersion: '5.3', isSettingMode: true },
    { lockMac: 'B', isSettingMode: false },
  ]);
});
