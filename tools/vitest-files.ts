import { afterAll, vi } from 'vitest';

/*
 * The files that a worker runs share its process, which saves most of their time: packages stay loaded. Each file gets
 * modules of its own, and what it leaves behind ends with it, here and not in the files.
 */
const { waitFor, waitUntil } = vi;
const { setInterval, setTimeout } = globalThis;
const timers: NodeJS.Timeout[] = [];

const kept = <Start extends typeof setInterval | typeof setTimeout>(start: Start) =>
  Object.assign((...given: Parameters<Start>) => {
    const timer = start(...(given as Parameters<typeof setTimeout>));
    timers.push(timer);
    return timer;
  }, start);
Object.assign(globalThis, { setInterval: kept(setInterval), setTimeout: kept(setTimeout) });

// Its own second is too short for a machine that builds the app meanwhile.
vi.waitFor = (check, options = { timeout: 30_000 }) => waitFor(check, options);
vi.waitUntil = (check, options = { timeout: 30_000 }) => waitUntil(check, options);

afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  Object.assign(globalThis, { setInterval, setTimeout });
  timers.forEach(clearTimeout);
  Object.assign(vi, { waitFor, waitUntil });
  vi.resetModules();
});
