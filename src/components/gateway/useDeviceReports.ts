import { useEffect, useEffectEvent } from 'react';
import { NotificationKeys } from '../../config/constants';
import type { Id } from '../../contract/call';
import { eventBus, useEvent } from '../../utils/eventBus';

/**
 * Reloads the devices of a gateway when one of them reports, or when the house's devices changed. Reports come in
 * bursts, so those that arrive during a request lead to only one more.
 */
export function useDeviceReports(isShown: (deviceId: Id) => boolean, renew: () => Promise<unknown>): void {
  useEvent(NotificationKeys.kDeviceStatusNotification, () => void renew());

  const concerns = useEffectEvent(isShown);
  const ask = useEffectEvent(renew);
  useEffect(() => {
    let isAsking = false;
    let isLate = false;
    let isOpen = true;
    const follow = async () => {
      isAsking = true;
      isLate = false;
      await ask();
      isAsking = false;
      if (isLate && isOpen) void follow();
    };
    const end = eventBus.on(NotificationKeys.kWebsocketDeviceNotification, ({ deviceId }) => {
      if (!concerns(deviceId)) return;
      if (isAsking) isLate = true;
      else void follow();
    });
    return () => {
      isOpen = false;
      end();
    };
  }, []);
}
