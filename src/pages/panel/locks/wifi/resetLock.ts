import { NotificationKeys } from '../../../../config/constants';
import type { Id } from '../../../../contract/call';
import type { LockKeyRecord } from '../../../../contract/device/wifiLock';
import { askLock } from '../../../../native/nearby/askLock';
import { TevoTTLockUtils } from '../../../../native/nearby/doorLock';
import { holdBluetooth } from '../../../../native/nearby/useBluetooth';
import { secureStore } from '../../../../native/secureStore';
import { eventBus } from '../../../../utils/eventBus';
import { forgetAll } from './learned';

/** Where the key of a lock is kept that was reset but not yet deleted in the cloud: it cannot be reset again. */
const spentKey = (deviceId: Id) => `SpentLockKey-${deviceId}`;

export const forgetSpentKey = (deviceId: Id) => secureStore.removeItem(spentKey(deviceId)).catch(() => {});

const pause = (ms: number) => new Promise<undefined>((resolve) => setTimeout(resolve, ms));

/** Whether the lock reports that it has no owner, as after a reset whose answer never reached the app. */
async function isFree(lockMac: string): Promise<boolean> {
  if (!TevoTTLockUtils.isAvailable) return false;
  // The first second of an iPhone's search still reports locks of an earlier one.
  TevoTTLockUtils.scanLockDevice();
  await pause(1000);
  TevoTTLockUtils.stopScanLockDevice();
  let stop = () => {};
  const reported = new Promise<string>((resolve) => {
    stop = TevoTTLockUtils.on('SetScanDevice', (report) => {
      if (report.lockMac === lockMac && report.isSettingMode != null) resolve(String(report.isSettingMode));
    });
  });
  TevoTTLockUtils.scanLockDevice();
  const isSettingMode = await Promise.race([reported, pause(4000)]);
  TevoTTLockUtils.stopScanLockDevice();
  stop();
  return isSettingMode === '1';
}

const nextSuccess = () =>
  new Promise<void>((resolve) => {
    const stop = TevoTTLockUtils.on('ResetLock', ({ state }) => {
      if (String(state) !== '1') return;
      stop();
      resolve();
    });
  });

/** Counts resets and sign-outs, since each ends the wait for an earlier lock. */
let turns = 0;
eventBus.on(NotificationKeys.kLogoutNotification, () => (turns += 1));

/**
 * Has a lock forget its owner, cards and fingers. Runs `onFailure` when that seems to have failed, and goes on waiting,
 * since some locks answer late. Returns false if another reset or a sign-out has ended that.
 */
export async function resetLock(
  deviceId: Id,
  { lockData, lockMac }: LockKeyRecord,
  onFailure: (msg?: string) => void,
): Promise<boolean> {
  if ((await secureStore.getItem(spentKey(deviceId)).catch(() => null)) === lockData) return true;
  const turn = (turns += 1);
  const isOver = () => turn !== turns;
  const release = holdBluetooth();
  const order = () => TevoTTLockUtils.resetLock(lockData);
  const { ok, msg } = await askLock('ResetLock', order, { about: lockMac });
  let isReset = ok || isOver() || (await isFree(lockMac));
  release();
  if (!isReset && !isOver()) onFailure(msg);
  while (!isReset) {
    // The kit doesn't say which lock has answered.
    await nextSuccess();
    isReset = isOver() || (await isFree(lockMac));
  }
  if (isOver()) return false;
  await secureStore.setItem(spentKey(deviceId), lockData).catch(() => {});
  await forgetAll(deviceId);
  return true;
}
