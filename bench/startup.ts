import { mkdtempSync, readdirSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Browser } from '@playwright/test';
import { startCloud } from '../cloud/server';
import { buildWeb, expoExport, findChromium, run } from '../tools/setup';

export interface Measurement {
  what: string;
  value: number;
  unit: string;
  /** The highest value allowed. */
  limit?: number;
}

const RUNS = 7;

/** Opens an app for the first time, on a slow phone, until a field can be typed into. */
async function openOnce(browser: Browser, url: string) {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    isMobile: true,
  });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await devTools.send('Network.enable');
  const scripts = new Set<string>();
  let bytes = 0;
  devTools.on(
    'Network.responseReceived',
    ({ requestId, type }) => type === 'Script' && scripts.add(requestId),
  );
  devTools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength;
  });

  // An iPhone is not asked to accept the privacy terms first.
  await page.goto(`${url}?phone=ios`, { waitUntil: 'commit' });
  const usable = await page.waitForFunction(() => {
    const field = document.querySelector('input');
    const { x = 0, y = 0, width = 0, height = 0 } = field?.getBoundingClientRect() ?? {};
    const isOnTop = width > 0 && document.elementFromPoint(x + width / 2, y + height / 2) === field;
    return isOnTop && !field?.disabled && performance.now();
  });
  const ms = Number(await usable.jsonValue());
  await context.close();
  return { ms, bytes };
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

async function androidBundle() {
  const folder = mkdtempSync(join(tmpdir(), 'bundle-'));
  const { ok, output } = await run(expoExport(['android'], folder));
  if (!ok) throw new Error(output);
  const code = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.hbc'),
  );
  const bytes = code.reduce((sum, file) => sum + statSync(join(folder, file)).size, 0);
  rmSync(folder, { recursive: true });
  return bytes;
}

/** The app's start beside that of an empty app on the same libraries. */
export async function measure(): Promise<Measurement[]> {
  const sites = [await buildWeb(), await buildWeb('bench/empty')];
  const clouds = await Promise.all(sites.map((site) => startCloud({ site, quiet: true })));
  const browser = await chromium.launch({ executablePath: findChromium() });
  const runs: { ms: number; bytes: number }[][] = clouds.map(() => []);
  for (let i = 0; i < RUNS; i++) {
    for (const [app, { url }] of clouds.entries()) runs[app].push(await openOnce(browser, url));
  }
  await browser.close();
  await Promise.all(clouds.map((cloud) => cloud.close()));

  const [ours, empty] = runs.map((each) => ({
    ms: median(each.map(({ ms }) => ms)),
    kB: median(each.map(({ bytes }) => bytes)) / 1000,
  }));
  return [
    { what: 'sign-in usable', value: ours.ms, unit: 'ms', limit: Math.round(empty.ms * 1.3) },
    { what: 'empty app usable', value: empty.ms, unit: 'ms' },
    { what: 'first download', value: ours.kB, unit: 'kB of code', limit: Math.round(empty.kB * 1.3) },
    { what: 'empty app, first download', value: empty.kB, unit: 'kB of code' },
    { what: 'Android bundle', value: (await androidBundle()) / 1e6, unit: 'MB' },
  ];
}
