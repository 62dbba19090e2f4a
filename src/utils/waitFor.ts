interface Waiting {
  /** Seconds from one request to the next, and until it gives up. */
  every: number;
  seconds: number;
  /** Seconds after which an unanswered request is aborted. */
  timeout?: number;
  signal?: AbortSignal;
  /** Runs every second with the seconds that are left. */
  onTick?: (left: number) => void;
}

/**
 * Repeats `ask` until it returns something. Returns undefined when the time is over or `signal` aborts.
 *
 * `ask` must hand its own signal to the request, so that this ends when it is given up: Android allows only five open
 * requests to one server.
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
