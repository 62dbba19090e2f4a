import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { backButton } from '../native/touch/backButton';

/**
 * The phone's back button does `act`, while there is one, in place of closing the screen; the swipe from the edge then
 * does nothing. The header's own arrow gets it as `onBack`.
 */
export function useWayBack(act: (() => void) | undefined): void {
  const navigation = useNavigation();
  const isHeld = act !== undefined;
  const isAsked = useIsFocused() && isHeld;
  const goBack = useEffectEvent(() => act?.());
  useEffect(
    () => navigation.setOptions({ gestureEnabled: isHeld ? false : undefined }),
    [isHeld, navigation],
  );
  useEffect(() => {
    if (!isAsked) return;
    return backButton.on(() => {
      goBack();
      return true;
    });
  }, [isAsked]);
}
