import { useEffect, useEffectEvent } from 'react';
import { backButton } from './backButton';

/** While `act` is given, the phone's back button runs it. */
export function useBackButton(act: (() => void) | undefined): void {
  const isHeld = act !== undefined;
  const goBack = useEffectEvent(() => act?.());
  useEffect(() => {
    if (!isHeld) return;
    return backButton.on(() => {
      goBack();
      return true;
    });
  }, [isHeld]);
}
