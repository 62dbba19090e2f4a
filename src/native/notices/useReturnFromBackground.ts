import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

/** Runs when the person comes back from another app, or wakes the phone. */
export function useReturnFromBackground(onReturn: () => void) {
  const appState = useRef(AppState.currentState);
  const latest = useEffectEvent(onReturn);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (next) => {
      if (next === 'active' && appState.current !== 'active') latest();
      appState.current = next;
    });
    return () => subscription.remove();
  }, []);
}
