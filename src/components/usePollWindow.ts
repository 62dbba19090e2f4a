import { useEffect, useRef, useState } from 'react';
import type { CloudAnswer } from '../network/callCloud';
import { waitFor } from '../utils/waitFor';

/**
 * Gives people some seconds to press a key in the house, and asks the cloud every other second for the result. `start`
 * begins the waiting at the cloud and returns its id; `ask` returns undefined until there is a result.
 *
 *     const { left, open } = usePollWindow(20);
 *     const outcome = await open((signal) => callCloud(…, { signal }), (serial, signal) => …);
 *
 * `left` is undefined before the first start, and keeps its last value once there is a result.
 */
export function usePollWindow(seconds: number) {
  const [left, setLeft] = useState<number>();
  const running = useRef<AbortController>(undefined);
  useEffect(() => () => running.current?.abort(), []);

  /** Returns 'over' after the time is up, and undefined if it didn't start, was running, or the screen was left. */
  const open = async <Serial, Outcome>(
    start: (signal: AbortSignal) => Promise<CloudAnswer<Serial>>,
    ask: (serial: Serial, signal: AbortSignal) => Promise<Outcome | undefined>,
  ): Promise<Outcome | 'over' | undefined> => {
    if (running.current) return undefined;
    const { signal } = (running.current = new AbortController());
    setLeft(seconds);
    const started = await start(signal);
    const outcome =
      started.ok &&
      (await waitFor((question) => ask(started.result, question), {
        every: 2,
        timeout: 1.8,
        seconds,
        signal,
        onTick: setLeft,
      }));
    if (signal.aborted) return undefined;
    running.current = undefined;
    if (outcome !== false) return outcome ?? 'over';
    setLeft(undefined);
    return undefined;
  };
  return { left, open };
}
