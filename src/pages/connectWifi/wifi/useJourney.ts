import { useEffect, useEffectEvent } from 'react';

/** What a screen does by itself from its opening on. Its `signal` says that the screen is closed. */
export function useJourney(run: (signal: AbortSignal) => Promise<void>): void {
  const start = useEffectEvent(run);
  useEffect(() => {
    const controller = new AbortController();
    void start(controller.signal);
    return () => controller.abort();
  }, []);
}
