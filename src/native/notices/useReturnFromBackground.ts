import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/**
 * Calls `onReturn` when the person comes back from another app or wakes the phone. An iPhone also becomes "inactive"
 * for system dialogs and its control center. The app misses nothing then, but the person may have allowed something:
 * with `orDialog`, `onReturn` runs after those, too. Returns the function that ends it.
 */
export function watchReturns(onReturn: () => void, orDialog = false): () => void {
  let wasAway = AppState.currentState === 'background';
  const subscription = AppState.addEventListener('change', (next) => {
    if (next === 'active' && (wasAway || orDialog)) onReturn();
    if (next !== 'inactive') wasAway = next === 'background';
  });
  return () => subscription.remove();
}

/** `watchReturns` while the component is mounted. */
export function useReturnFromBackground(onReturn: () => void, { orDialog = false } = {}) {
  const latest = useEffectEvent(onReturn);
  useEffect(() => watchReturns(() => latest(), orDialog), [orDialog]);
}
