/*
 * Times how soon the web app becomes usable in a slowed-down browser and weighs the code it loads.
 * An empty app is served and opened in the same way, and its median time sets the time limits, so
 * they move with the speed of the computer. Downloads are measured first, then the timed runs
 * follow one after another, and the Android bundle is built last, when the browser and both
 * servers are closed.
 */
import { mkdtempSync, readdirSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser } from '@playwright/test';
import { startCloud } from '../cloud/server';
import { buildForPhones, buildWeb } from '../tools/setup';
import { median, open, openBrowser, signIn, takePhone, usable, type Measurement } from './phone';

const RUNS = 7;
const field = '//input';
const card = '//*[text()="回家模式"]';

/** The size of all code that loads before the first field shows. Measured apart, because it slows the app down. */
async function download(browser: Browser, url: string) {
  const { page, devTools } = await takePhone(browser);
  // DevTools reports network events only once this is enabled, so it has to come before the page
  // opens.
  await devTools.send('Network.enable');
  const scripts = new Set<string>();
  let bytes = 0;
  // A request's type is known when its response arrives, its full size only when loading finishes.
  // The request's id joins the two events. The size is what went over the network, so compressed
  // scripts count as compressed.
  devTools.on(
    'Network.responseReceived',
    ({ requestId, type }) => type === 'Script' && scripts.add(requestId),
  );
  devTools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength;
  });
  await open(page, url);
  await usable(page, field);
  await page.context().close();
  return bytes / 1000;
}

/**
 * Returns the size in bytes, which the caller turns into MB. The search is recursive because the
 * build may put its .hbc files into subfolders, and the sizes of several are added up.
 */
async function androidBundle() {
  const folder = mkdtempSync(join(tmpdir(), 'bundle-'));
  const { ok, output } = await buildForPhones(['android'], folder);
  if (!ok) throw new Error(output);
  const code = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.hbc'),
  );
  const bytes = code.reduce((sum, file) => sum + statSync(join(folder, file)).size, 0);
  rmSync(folder, { recursive: true });
  return bytes;
}

/** The app's start on a slow phone, beside that of an empty app on the same libraries. */
export async function measure(): Promise<Measurement[]> {
  const sites = [await buildWeb('bench/empty'), await buildWeb()];
  const [empty, app] = await Promise.all(sites.map((site) => startCloud({ site, quiet: true })));
  const browser = await openBrowser();
  const start = async (url: string, goal: string, storage?: Parameters<typeof takePhone>[1]) => {
    const phone = await takePhone(browser, storage);
    // Slowed before the page opens, so that loading the code is part of the slow start.
    await phone.slowDown();
    await open(phone.page, url);
    return { ...phone, ms: await usable(phone.page, goal) };
  };

  // The awaits in this list run in order, so the two downloads never share the network or the
  // processor.
  const [leastCode, code] = [await download(browser, empty.url), await download(browser, app.url)];
  const runs: Record<'least' | 'first' | 'dashboard' | 'again', number>[] = [];
  for (let i = 0; i < RUNS; i++) {
    const least = await start(empty.url, field);
    const first = await start(app.url, field);
    await signIn(first.page);
    const dashboard = await usable(first.page, card);
    // Has to be read while the context is still open. The third start gets this state, so it waits
    // for the dashboard card without signing in again.
    const signedIn = await first.page.context().storageState();
    // People have one app open, while here all pages would go on working.
    await Promise.all([least, first].map(({ page }) => page.context().close()));
    const again = await start(app.url, card, signedIn);
    runs.push({ least: least.ms, first: first.ms, dashboard, again: again.ms });
    await again.page.context().close();
  }
  await browser.close();
  await Promise.all([empty.close(), app.close()]);

  const typical = (name: keyof (typeof runs)[number]) => median(runs.map((each) => each[name]));
  // The yardstick for the time limits: if the empty app takes 1000 ms, sign-in may take 1200 ms
  // and the dashboard after signing in 1500 ms.
  const ms = typical('least');
  return [
    { what: 'empty app usable', value: ms, unit: 'ms' },
    { what: 'sign-in usable', value: typical('first'), unit: 'ms', limit: Math.round(ms * 1.2) },
    {
      what: 'dashboard after signing in',
      value: typical('dashboard'),
      unit: 'ms',
      limit: Math.round(ms * 1.5),
    },
    {
      what: 'dashboard of who is signed in',
      value: typical('again'),
      unit: 'ms',
      limit: Math.round(ms * 1.2),
    },
    { what: 'empty app, first download', value: leastCode, unit: 'kB of code' },
    { what: 'first download', value: code, unit: 'kB of code', limit: 500 },
    { what: 'Android bundle', value: (await androidBundle()) / 1e6, unit: 'MB' },
  ];
}
