import { dayFrom } from './periods';

// The houses stand in China: days and hours are theirs, wherever this runs.
process.env.TZ = 'Asia/Shanghai';

type Cancel = () => void;

/** What is put on it happens at its time, also when a test lets that time pass. Each answers how to take it off. */
export interface Clock {
  now(): number;
  at(time: number, run: () => void): Cancel;
  after(ms: number, run: () => void): Cancel;
  every(ms: number, run: () => void): Cancel;
  everyDay(hour: number, minute: number, run: () => void): Cancel;
  /** The same clock for somebody: what they put on it ends with them. */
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

/** A longer wait would overflow the platform's timer and end at once. */
const longestWait = 86_400_000;

/** The one clock of the cloud. `onError`: what fails holds up nothing else. */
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
    // What sets itself off again in the past would hold up everything else.
    const entry = { due: Math.max(due, now()), run };
    entries.add(entry);
    arm();
    return () => void entries.delete(entry);
  }

  return {
    ...clockFrom(now, at),
    /** What is due within `ms` happens now, in its order and each at its own time. */
    pass: (ms: number) => runUntil(now() + ms),
    /** Takes everything off, and shows the real time again. */
    reset() {
      clearTimeout(alarm);
      entries.clear();
      skipped = 0;
    },
  };
}

export const clockControls = (clock: ReturnType<typeof startClock>) => ({
  /**
   * Motors arrive, delays end, timers and automations run without anybody waiting for them. `until`: the next time that
   * the clock shows "HH:mm".
   */
  pass({ ms = 0, until }: { ms?: number; until?: string }) {
    const now = clock.now();
    const [hour, minute] = until?.split(':').map(Number) ?? [];
    const time = until ? new Date(now).setHours(hour, minute, 0, 0) : now + ms;
    clock.pass((time < now ? dayFrom(time, 1) + (time - dayFrom(time)) : time) - now);
  },
});
