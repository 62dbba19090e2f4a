import { useEffect, useEffectEvent } from 'react';
import { TevoTTLockUtils } from './doorLock';
import { Alert } from '../../utils/overlays';

/** Every screen on the way hears that Bluetooth is off, but it is told once. */
let telling: Promise<void> | undefined;

function tellOnce(message: string) {
  telling ??= Alert.tell(message, '好的').finally(() => (telling = undefined));
}

/** Says when locks cannot be reached at all. */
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

/** Who lets go last ends the phone's Bluetooth service: a lock may still have to answer. */
const holders = new Set<object>();

export function holdBluetooth(): () => void {
  const holder = {};
  holders.add(holder);
  return () => {
    if (holders.delete(holder) && !holders.size) TevoTTLockUtils.stopBTService();
  };
}
