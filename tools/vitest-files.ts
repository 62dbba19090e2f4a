import { afterAll, vi } from 'vitest';

/*
 * The files that a worker runs share its process, which saves most of their time: packages stay loaded. Each file gets
 * modules of its own, and what it leaves behind ends with it, here and not in the files.
 */
const { waitFor, waitUntil } = vi;
const { setInterval, setTimeout } = globalThis;
const timers: NodeJS.Timeout[] = [];
const { __vitest_worker__: worker } = globalThis as unknown as {
  __vitest_worker__: { evaluatedModules: { idToModuleMap: Map<string, { meta?: object }> } };
};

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

afterAll(async () => {
  vi.useRealTimers();
  // A screen may still fetch its chart: what comes later would stand among the next file's modules.
  await vi.dynamicImportSettled();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  Object.assign(globalThis, { setInterval, setTimeout });
  timers.forEach(clearTimeout);
  Object.assign(vi, { waitFor, waitUntil });
  vi.resetModules();
  // What this file replaced by hand would stand in for what the next one lets Vitest replace.
  for (const module of worker.evaluatedModules.idToModuleMap.values())
    if (module.meta && 'mockedModule' in module.meta) module.meta = undefined;
});
