interface Waiting {
  /** Seconds from one question to the next, and for how many of them it asks at most. */
  every: number;
  seconds: number;
  /** Seconds after which a question is given up for the next one. */
  timeout?: number;
  signal?: AbortSignal;
  /** Every second, with those that are left. */
  onTick?: (left: number) => void;
}

/**
 * Asks until there is an answer. Nothing when the time is over, or when nobody waits any more.
 *
 * The signal that `ask` gets says that its question was given up. The request must end with it: Android has no more than
 * five open to one server.
 */
export function waitFor<Answer>(
  ask: (signal: AbortSignal) => Promise<Answer | undefined>,
  { every, seconds, timeout, signal, onTick }: Waiting,
): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    let left = seconds;
    let asking: AbortController | undefined;
    const end = (answer?: Answer) => {
      clearInterval(ticker);
      asking?.abort();
      resolve(answer);
    };
    const ticker = setInterval(async () => {
      left -= 1;
      onTick?.(left);
      if (left <= 0) return end();
      if (asking || left % every) return;
      const question = (asking = new AbortController());
      const timer = timeout && setTimeout(() => question.abort(), timeout * 1000);
      const answer = await ask(question.signal);
      clearTimeout(timer);
      asking = undefined;
      if (answer !== undefined) end(answer);
    }, 1000);
    if (signal?.aborted) end();
    signal?.addEventListener('abort', () => end());
  });
}
