import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { backButton } from '../native/touch/backButton';

/**
 * While `act` is given, the phone's back button runs it instead of closing the screen, and the swipe from the edge does
 * nothing. The header's arrow must get the same function as `onBack`.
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
