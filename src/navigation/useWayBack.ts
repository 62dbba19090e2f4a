import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useBackButton } from './useBackButton';

/**
 * While `act` is given, the phone's back button runs it instead of closing the screen, and the swipe from the edge does
 * nothing. The header's arrow must get the same function as `onBack`.
 */
export function useWayBack(act: (() => void) | undefined): void {
  const navigation = useNavigation();
  const isHeld = act !== undefined;
  useBackButton(act);
  useEffect(
    () => navigation.setOptions({ gestureEnabled: isHeld ? false : undefined }),
    [isHeld, navigation],
  );
}
