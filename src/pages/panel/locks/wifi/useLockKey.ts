import { useEffect } from 'react';
import { useAnswer } from '../../../../components/loading/useAnswer';
import type { Id } from '../../../../contract/call';
import type { LockKeyRecord } from '../../../../contract/device/wifiLock';
import { holdBluetooth, useBluetooth } from '../../../../native/nearby/useBluetooth';
import { Toast } from '../../../../utils/overlays';

/** For screens that talk to a lock by Bluetooth. Returns a function that gets its key, or says that there is none. */
export function useLockKey(deviceId: Id): () => LockKeyRecord | undefined {
  const { result, status, reload } = useAnswer('getWifiLockKey', { deviceId });
  useEffect(holdBluetooth, []);
  useBluetooth();
  return () => {
    if (typeof result?.lockData === 'string') return result;
    Toast.show('门锁数据获取异常');
    if (status !== 'loading') reload();
  };
}
