import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { NotificationKeys } from '../../config/constants';
import { useEvent } from '../../utils/eventBus';

/** Runs `renew` after a refusal of the cloud: at once if the screen is in front, otherwise when it comes to the front. */
export function useRefusals(renew: () => void): void {
  const screen = useContext(NavigationContext);
  const isDue = useRef(false);
  useEvent(NotificationKeys.kRefusedNotification, () => {
    if (screen?.isFocused() ?? true) renew();
    else isDue.current = true;
  });
  const makeUp = useEffectEvent(() => {
    if (isDue.current) renew();
    isDue.current = false;
  });
  useEffect(() => screen?.addListener('focus', () => makeUp()), [screen]);
}
