import { useEffect, useEffectEvent } from 'react';
import { TevoTTLockUtils } from './doorLock';
import { Alert } from '../../utils/overlays';

/** The alert that is open: several screens may hear that Bluetooth is off, but only one alert may show. */
let telling: Promise<void> | undefined;

function tellOnce(message: string) {
  telling ??= Alert.tell(message, '好的').finally(() => (telling = undefined));
}

/** Tells the person when locks can't be reached, because Bluetooth is off or the kit is missing. */
export function useBluetooth(onOff?: () => void): void {
  const tell = useEffectEvent((message: string) => {
    onOff?.();
    tellOnce(message);
  });
  useEffect(() => {
    if (!TevoTTLockUtils.isAvailable) return tell('当前版本暂不支持蓝牙门锁');
    const stop = TevoTTLockUtils.on('SetupBluetooth', ({ state }) => {
      if (String(state) !== '1') tell('蓝牙未开启,请先手动打开蓝牙');
    });
    TevoTTLockUtils.setupBluetooth();
    return stop;
  }, []);
}

/** One entry for each order under way: Android's Bluetooth service stops only after the last. */
const holders = new Set<object>();

export function holdBluetooth(): () => void {
  const holder = {};
  holders.add(holder);
  return () => {
    if (holders.delete(holder) && !holders.size) TevoTTLockUtils.stopBTService();
  };
}
