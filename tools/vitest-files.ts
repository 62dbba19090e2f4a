import { afterAll, vi } from 'vitest';

/*
 * All test files of a worker run in one process, so that packages stay loaded, which saves most of their time. This
 * file gives each of them fresh modules and cleans up after it.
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

// Vitest's own limit of one second is too short while the app is built on the same machine.
vi.waitFor = (check, options = { timeout: 30_000 }) => waitFor(check, options);
vi.waitUntil = (check, options = { timeout: 30_000 }) => waitUntil(check, options);

afterAll(async () => {
  vi.useRealTimers();
  // A screen may still be loading its chart, whose modules would otherwise get into the next test file.
  await vi.dynamicImportSettled();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  Object.assign(globalThis, { setInterval, setTimeout });
  timers.forEach(clearTimeout);
  Object.assign(vi, { waitFor, waitUntil });
  vi.resetModules();
  // Modules that this file mocked would otherwise stay mocked in the next one.
  for (const module of worker.evaluatedModules.idToModuleMap.values())
    if (module.meta && 'mockedModule' in module.meta) module.meta = undefined;
});
