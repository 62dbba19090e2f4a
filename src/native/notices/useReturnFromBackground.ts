import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

/**
 * Runs when the person comes back from another app, or wakes the phone. An iPhone is also "inactive" for each dialog of
 * the system and each look at its control centre: the app has missed nothing then, but with `orDialog` it hears of that,
 * too, since the person may have allowed something.
 */
export function useReturnFromBackground(onReturn: () => void, { orDialog = false } = {}) {
  const wasAway = useRef(AppState.currentState === 'background');
  const latest = useEffectEvent(onReturn);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (next) => {
      if (next === 'active' && (wasAway.current || orDialog)) latest();
      if (next !== 'inactive') wasAway.current = next === 'background';
    });
    return () => subscription.remove();
  }, [orDialog]);
}
