import { useEffect } from 'react';
import { useAnswer } from '../../../../components/loading/useAnswer';
import type { Id } from '../../../../contract/call';
import type { LockKeyRecord } from '../../../../contract/device/wifiLock';
import { holdBluetooth, useBluetooth } from '../../../../native/nearby/useBluetooth';
import { Toast } from '../../../../utils/overlays';

/** For screens that speak with a lock themselves. Answers how to get its key, which says so where there is none. */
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
