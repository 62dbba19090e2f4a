import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import type { NotificationKeys } from '../../config/constants';
import { useEvent } from '../../utils/eventBus';

/**
 * Listens except on closed screens, which stay as they are while they slide away. After a change of the house they
 * would ask for what the person may no longer see.
 */
export function useEventWhileOpen(
  name: (typeof NotificationKeys)['kOtherHouseNotification' | 'kPushMissedNotification'],
  listener: () => void,
): void {
  const screen = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  useEvent(name, () => {
    if (!screen || screen.getState().routes.some(({ key }) => key === route?.key)) listener();
  });
}
