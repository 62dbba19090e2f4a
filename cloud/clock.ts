/**
 * Keeps timers on a clock that can jump ahead of real time. `now` is the real time plus `skipped`,
 * which only grows. `after` and `every` arm ordinary timeouts, while `pass` moves the clock from
 * one due timer to the next and fires them itself.
 */
interface Timer {
  due: number;
  run(): void;
  timeout?: NodeJS.Timeout;
}

/** Timers that end together, and that a test need not wait for. */
export function startClock() {
  const timers = new Set<Timer>();
  let skipped = 0;
  const now = () => Date.now() + skipped;

  function fire(timer: Timer) {
    clearTimeout(timer.timeout);
    timers.delete(timer);
    timer.run();
  }
  function arm(timer: Timer) {
    clearTimeout(timer.timeout);
    timer.timeout = setTimeout(() => fire(timer), timer.due - now());
  }
  function after(ms: number, run: () => void) {
    const timer = { due: now() + ms, run };
    timers.add(timer);
    arm(timer);
  }
  function every(ms: number, run: () => void) {
    after(ms, () => {
      // Arranged before `run`, so the series goes on even if `run` throws.
      every(ms, run);
      run();
    });
  }

  return {
    after,
    every,
    /** What is due within `ms` happens now, in its order. */
    pass(ms: number) {
      const end = now() + ms;
      const next = () => [...timers].sort((a, b) => a.due - b.due).find(({ due }) => due <= end);
      // Searched anew each round, as a timer may add others: with `every(1000)`, passing 2500
      // fires twice.
      for (let timer = next(); timer; timer = next()) {
        skipped += Math.max(0, timer.due - now());
        fire(timer);
      }
      skipped += Math.max(0, end - now());
      // The remaining timeouts were set before the jump and would come too late.
      timers.forEach(arm);
    },
    stop() {
      timers.forEach(({ timeout }) => clearTimeout(timeout));
      timers.clear();
    },
  };
}
