import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/**
 * Runs when the person comes back from another app, or wakes the phone. An iPhone is also "inactive" for each dialog of
 * the system and each look at its control centre: the app has missed nothing then, but with `orDialog` it hears of that,
 * too, since the person may have allowed something. Returns the function that ends it.
 */
export function watchReturns(onReturn: () => void, orDialog = false): () => void {
  let wasAway = AppState.currentState === 'background';
  const subscription = AppState.addEventListener('change', (next) => {
    if (next === 'active' && (wasAway || orDialog)) onReturn();
    if (next !== 'inactive') wasAway = next === 'background';
  });
  return () => subscription.remove();
}

/** The same while a component is there. */
export function useReturnFromBackground(onReturn: () => void, { orDialog = false } = {}) {
  const latest = useEffectEvent(onReturn);
  useEffect(() => watchReturns(() => latest(), orDialog), [orDialog]);
}
