interface Waiting {
  /** Seconds from one question to the next, and for how many of them it asks at most. */
  every: number;
  seconds: number;
  signal?: AbortSignal;
  /** Every second, with those that are left. */
  onTick?: (left: number) => void;
}

/** Asks until there is an answer. Nothing when the time is over, or when nobody waits any more. */
export function waitFor<Answer>(
  ask: () => Promise<Answer | undefined>,
  { every, seconds, signal, onTick }: Waiting,
): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    let left = seconds;
    let isAsking = false;
    const end = (answer?: Answer) => {
      clearInterval(ticker);
      resolve(answer);
    };
    const ticker = setInterval(async () => {
      left -= 1;
      onTick?.(left);
      if (left <= 0) return end();
      if (isAsking || left % every) return;
      isAsking = true;
      const answer = await ask();
      isAsking = false;
      if (answer !== undefined) end(answer);
    }, 1000);
    signal?.addEventListener('abort', () => end());
  });
}
