import { useEffect, useEffectEvent, useState } from 'react';
import { NotificationKeys } from '../../../config/constants';
import { TevoTTLockUtils } from '../../../native/nearby/doorLock';
import { isIOS } from '../../../native/platform';
import { useEvent } from '../../../utils/eventBus';
import { withReport, type FoundLock } from './foundLocks';
import { keptLocks, type KeptLock } from './lockKeys';
import { holdBluetooth, useBluetooth } from '../../../native/nearby/useBluetooth';

const searchTime = 30_000;

/** Looks for locks nearby, and knows those that were initialized before and still wait for the cloud. */
export function useLockScan() {
  const [locks, setLocks] = useState<FoundLock[]>([]);
  const [kept, setKept] = useState<KeptLock[]>([]);
  const [isOver, setOver] = useState(false);
  const [turn, setTurn] = useState(0);
  /** The first second of an iPhone's scan still reports locks of an earlier search. */
  const isWarmingUp = isIOS && turn === 0;

  const isKept = ({ lockMac }: FoundLock, all = kept) => all.some((each) => each.lockMac === lockMac);
  const loadKept = async () => {
    const all = await keptLocks();
    setKept(all);
    // Kept locks are initialized: they can't be added until they report that they were reset.
    setLocks((now) => now.map((lock) => (isKept(lock, all) ? { ...lock, isSettingMode: false } : lock)));
  };
  useEvent(NotificationKeys.kLockKeysNotification, loadKept);
  const start = useEffectEvent(loadKept);
  useEffect(() => void start(), []);

  useEffect(holdBluetooth, []);
  useBluetooth(() => setOver(true));
  useEffect(() => {
    const stopListening = TevoTTLockUtils.on('SetScanDevice', (report) => {
      if (!isWarmingUp) setLocks((now) => withReport(now, report));
    });
    TevoTTLockUtils.stopScanLockDevice();
    TevoTTLockUtils.scanLockDevice();
    const timer = setTimeout(
      () => {
        if (isWarmingUp) return setTurn(1);
        setOver(true);
        TevoTTLockUtils.stopScanLockDevice();
      },
      isWarmingUp ? 1000 : searchTime,
    );
    return () => {
      clearTimeout(timer);
      TevoTTLockUtils.stopScanLockDevice();
      stopListening();
    };
  }, [turn, isWarmingUp]);

  return {
    /** Locks that this household has initialized, but not uploaded to the cloud yet. */
    waiting: kept.filter(
      ({ lockMac }) => !locks.some((lock) => lock.lockMac === lockMac && lock.isSettingMode),
    ),
    locks: locks.filter((lock) => lock.isSettingMode || !isKept(lock)),
    isOver,
    search: () => {
      setLocks([]);
      setOver(false);
      setTurn(turn + 1);
    },
  };
}
