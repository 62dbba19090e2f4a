import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { NotificationKeys } from '../../config/constants';
import { useEvent } from '../../utils/eventBus';

/**
 * Runs `forget` when another house opens, except on closed screens, which stay as they are while they slide away. The
 * tabs reload their lists themselves.
 */
export function useOtherHouse(forget: () => void): void {
  const screen = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  useEvent(NotificationKeys.kOtherHouseNotification, () => {
    if (screen?.getState().routes.some(({ key }) => key === route?.key)) forget();
  });
}
