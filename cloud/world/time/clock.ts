import { dayFrom } from './periods';

// The simulated houses are in China, so all days and hours are Chinese, wherever this runs.
process.env.TZ = 'Asia/Shanghai';

type Cancel = () => void;

/** Runs functions at their time, also when a test passes that time at once. Each method answers how to cancel. */
export interface Clock {
  now(): number;
  at(time: number, run: () => void): Cancel;
  after(ms: number, run: () => void): Cancel;
  every(ms: number, run: () => void): Cancel;
  everyDay(hour: number, minute: number, run: () => void): Cancel;
  /** The same clock, but what is scheduled on it only runs as long as `isThere` holds. */
  during(isThere: () => boolean): Clock;
}

function clockFrom(now: Clock['now'], at: Clock['at']): Clock {
  function repeat(next: () => number, run: () => void): Cancel {
    let cancel: Cancel;
    const wait = () => {
      cancel = at(next(), () => {
        wait();
        run();
      });
    };
    wait();
    return () => cancel();
  }
  return {
    now,
    at,
    after: (ms, run) => at(now() + ms, run),
    every: (ms, run) => repeat(() => now() + ms, run),
    everyDay: (hour, minute, run) =>
      repeat(() => {
        const today = new Date(now()).setHours(hour, minute, 0, 0);
        return today > now() ? today : new Date(today).setDate(new Date(today).getDate() + 1);
      }, run),
    during: (isThere) => clockFrom(now, (time, run) => at(time, () => isThere() && run())),
  };
}

/** A longer timeout would overflow the platform's timer and end at once. */
const longestWait = 86_400_000;

/** Starts the cloud's only clock. An error in one function goes to `onError` and doesn't stop the others. */
export function startClock(onError: (error: unknown) => void) {
  const entries = new Set<{ due: number; run: () => void }>();
  let skipped = 0;
  let alarm: NodeJS.Timeout | undefined;
  const now = () => Date.now() + skipped;

  function next() {
    let first;
    for (const entry of entries) if (!first || entry.due < first.due) first = entry;
    return first;
  }
  function arm() {
    clearTimeout(alarm);
    const first = next();
    if (first) alarm = setTimeout(runUntil, Math.min(first.due - now(), longestWait));
  }
  function runUntil(end = now()) {
    for (let entry = next(); entry && entry.due <= end; entry = next()) {
      skipped += Math.max(0, entry.due - now());
      entries.delete(entry);
      try {
        entry.run();
      } catch (error) {
        onError(error);
      }
    }
    skipped += Math.max(0, end - now());
    arm();
  }
  function at(due: number, run: () => void): Cancel {
    if (Number.isNaN(due)) throw new Error('no time to put on the clock');
    // A function that schedules itself in the past would keep all others from running.
    const entry = { due: Math.max(due, now()), run };
    entries.add(entry);
    arm();
    return () => void entries.delete(entry);
  }

  return {
    ...clockFrom(now, at),
    /** Runs everything that is due within `ms` now, in order, with the clock at each one's time. */
    pass: (ms: number) => runUntil(now() + ms),
    /** Cancels everything and returns to the real time. */
    reset() {
      clearTimeout(alarm);
      entries.clear();
      skipped = 0;
    },
  };
}

export const clockControls = (clock: ReturnType<typeof startClock>) => ({
  /**
   * Lets time pass at once: motors arrive, delays end, timers and automations run. `until` is the next time that the
   * clock shows "HH:mm".
   */
  pass({ ms = 0, until }: { ms?: number; until?: string }) {
    const now = clock.now();
    const [hour, minute] = until?.split(':').map(Number) ?? [];
    const time = until ? new Date(now).setHours(hour, minute, 0, 0) : now + ms;
    clock.pass((time < now ? dayFrom(time, 1) + (time - dayFrom(time)) : time) - now);
  },
});
