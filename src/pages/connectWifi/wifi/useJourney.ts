import { useEffect, useEffectEvent } from 'react';

/** Runs a task once when the screen opens, and aborts its `signal` when the screen closes. */
export function useJourney(run: (signal: AbortSignal) => Promise<void>): void {
  const start = useEffectEvent(run);
  useEffect(() => {
    const controller = new AbortController();
    void start(controller.signal);
    return () => controller.abort();
  }, []);
}
