// Takes the screenshots for the README: `npm run pictures`.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, type Browser } from '@playwright/test';
import { paramsFor } from './params';
import { startCloud, type Cloud } from '../cloud/server';
import { browserWith, signIn } from '../cloud/signIn';
import { openScreen, text } from '../e2e/support';
import { LocalStorageKeys } from '../src/config/constants';
import type { RouteName } from '../src/navigation/routes';
import { buildWeb, findChromium } from '../tools/setup';

/** From left to right. */
const phones: { shows: '场景' | '设备' | RouteName; isDark?: boolean }[] = [
  { shows: '场景' },
  { shows: 'AirConditioner' },
  { shows: 'WifiDoorLock' },
  { shows: 'ProtocolerController', isDark: true },
  { shows: 'RobotHome' },
  { shows: '设备', isDark: true },
];
/**
 * The size of one phone, and the space between phones and around them, in CSS pixels.
 */
const [width, height, gap] = [375, 812, 24];

/**
 * Returns the picture as base64, so that it can be placed in a page without a file in between.
 */
async function photograph(browser: Browser, cloud: Cloud, { shows, isDark }: (typeof phones)[number]) {
  // Signs in to the cloud directly and puts the outcome in the browser's storage, so the app
  // starts signed in. Without `isDark`, the spread adds no key at all.
  const stored = {
    ...(await signIn(cloud.url, '13800138000')),
    ...(isDark && { [LocalStorageKeys.kAppThemeIsDark]: '1' }),
  };
  // `browser.newPage` makes a context of its own for each page, so the dark and light phones can
  // run at the same time without sharing storage.
  const page = await browser.newPage({
    viewport: { width, height },
    storageState: browserWith(cloud.url, stored),
  });
  await page.goto(cloud.url);
  // The app has to be up before a tab can be tapped or another screen opened.
  await text(page, '回家模式').waitFor();
  if (shows === '场景' || shows === '设备') await text(page, shows).first().click();
  else await openScreen(page, shows, paramsFor(shows));
  // By then all pictures have loaded and nothing moves.
  await page.waitForTimeout(3000);
  return (await page.screenshot()).toString('base64');
}

async function draw() {
  const cloud = await startCloud({ site: await buildWeb(), quiet: true });
  const browser = await chromium.launch({ executablePath: findChromium() });
  // Promise.all keeps the order of `phones`, whichever picture is done first.
  const photos = await Promise.all(phones.map((phone) => photograph(browser, cloud, phone)));
  // Each phone brings one gap and the last adds another: six phones need 6 × 399 + 24 = 2418
  // pixels in width, and 812 + 48 = 860 in height.
  const page = await browser.newPage({
    viewport: { width: (width + gap) * photos.length + gap, height: height + 2 * gap },
  });
  const images = photos.map(
    (photo) => `<img style="border-radius: 36px" src="data:image/png;base64,${photo}">`,
  );
  await page.setContent(
    `<body style="margin: 0; padding: ${gap}px; display: flex; gap: ${gap}px; background: #D9DEE8">${images.join('')}`,
  );
  writeFileSync(join(__dirname, '../docs/app.png'), await page.screenshot());
  await browser.close();
  await cloud.close();
}

// Exits explicitly, so that nothing left open by the cloud can keep the process alive.
void draw().then(() => process.exit());
