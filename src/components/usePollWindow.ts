import { useEffect, useRef, useState } from 'react';
import type { CloudAnswer } from '../network/callCloud';
import { waitFor } from '../utils/waitFor';

/**
 * The seconds that somebody has for pressing a key somewhere in the house, while the cloud is asked every other one what
 * came of it. `start` opens the window there, with what the cloud calls it; `ask` answers once something is decided.
 *
 *     const { left, open } = usePollWindow(20);
 *     const outcome = await open((signal) => callCloud(…, { signal }), (serial, signal) => …);
 *
 * `left` is undefined until a window opens, and stays as it is when that is decided.
 */
export function usePollWindow(seconds: number) {
  const [left, setLeft] = useState<number>();
  const running = useRef<AbortController>(undefined);
  useEffect(() => () => running.current?.abort(), []);

  /** 'over' when nothing came of it in time; nothing when the window didn't open, was open, or the screen was left. */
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
