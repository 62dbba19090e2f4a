import { LocalStorageKeys, NotificationKeys } from '../../../config/constants';
import { TevoTTLockUtils, type LockEvents } from '../../../native/nearby/doorLock';
import { lockStore } from '../../../native/nearby/lockStore';
import { holdBluetooth } from '../../../native/nearby/useBluetooth';
import { keyValueStore } from '../../../native/keyValueStore';
import { callCloud } from '../../../network/callCloud';
import type { Id } from '../../../contract/call';
import { UserTokenStore } from '../../../network/userTokenStore';
import { eventBus } from '../../../utils/eventBus';
import { sameId } from '../../../utils/ids';
import type { FoundLock } from './foundLocks';

/** Whose house a lock is for. */
interface Owner {
  accountId?: Id;
  houseId: Id | null;
}

/**
 * A lock that was initialized and that the cloud doesn't have yet. `lockData` is its only key: without it nobody could
 * open the lock, nor add it before it is reset by hand.
 */
export interface KeptLock extends Owner {
  lockMac: string;
  lockAlias: string;
  lockData: string;
}

const { read: readAll, change } = lockStore<KeptLock>('DoorLockKeys');

async function ownerNow(): Promise<Owner> {
  const [record, houseId] = await Promise.all([
    UserTokenStore.get(),
    keyValueStore.getItem(LocalStorageKeys.kHouseId),
  ]);
  return { accountId: record?.id, houseId };
}

/** The kept locks of the account that is signed in, for its current house. */
export async function keptLocks(): Promise<KeptLock[]> {
  // The store can't be read while the phone is locked.
  const [all, owner] = await Promise.all([readAll().catch(() => []), ownerNow()]);
  return all.filter(
    ({ accountId, houseId }) =>
      sameId(accountId, owner.accountId) && String(houseId) === String(owner.houseId),
  );
}

/** Milliseconds that an initialization may hold the Bluetooth service: some locks never answer. */
const patience = 60_000;

type Initialised = LockEvents['InitLockDevice'];

/** The kit doesn't say which lock has answered: it is taken for the one that was asked last. */
const asked: ((answer: Initialised) => void)[] = [];
TevoTTLockUtils.on('InitLockDevice', (answer) => asked.pop()?.(answer));

/**
 * Initializes a lock for this household. Goes on when its screen closes: once the lock has a key, the key must be kept.
 */
export async function initialiseLock(
  lock: FoundLock & { lockAlias: string },
): Promise<KeptLock | { error?: string }> {
  const owner = await ownerNow();
  const release = holdBluetooth();
  const timer = setTimeout(release, patience);
  const { state, lockData, error } = await new Promise<Initialised>((resolve) => {
    asked.push(resolve);
    TevoTTLockUtils.initLockList(lock);
  });
  clearTimeout(timer);
  release();
  if (String(state) !== '1' || !lockData) return { error };
  const kept: KeptLock = { ...owner, lockMac: lock.lockMac, lockAlias: lock.lockAlias, lockData };
  // A key of an earlier initialization opens nothing any more. A store that fails must not keep the key from the cloud.
  await change((all) => [...all.filter(({ lockMac }) => lockMac !== kept.lockMac), kept]).catch(() => {});
  return kept;
}

async function send({ lockData, lockAlias, houseId }: KeptLock): Promise<boolean> {
  const answer = await callCloud('initializeLock', { lockData, lockAlias, houseId });
  if (!answer.ok) return false;
  await change((all) => all.filter((each) => each.lockData !== lockData)).catch(() => {});
  eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  return true;
}

const underWay = new Map<string, Promise<boolean>>();

/**
 * Gives the lock to the cloud, then forgets its key. A second call for the same lock waits for the same answer: another
 * request would only be told that the lock is taken.
 */
export function uploadLock(lock: KeptLock): Promise<boolean> {
  const { lockData } = lock;
  const sent = underWay.get(lockData) ?? send(lock).finally(() => underWay.delete(lockData));
  underWay.set(lockData, sent);
  return sent;
}
