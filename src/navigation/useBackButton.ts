import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { backButton } from '../native/touch/backButton';

/** While `act` is given and the screen is in front, the phone's back button runs it. */
export function useBackButton(act: (() => void) | undefined): void {
  const isHeld = useIsFocused() && act !== undefined;
  const goBack = useEffectEvent(() => act?.());
  useEffect(() => {
    if (!isHeld) return;
    return backButton.on(() => {
      goBack();
      return true;
    });
  }, [isHeld]);
}
