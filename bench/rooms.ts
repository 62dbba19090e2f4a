import { setTimeout as sleep } from 'node:timers/promises';
import { startCloud } from '../cloud/server';
import { buildWeb } from '../tools/setup';
import {
  open,
  openBrowser,
  signIn,
  takePhone,
  tap,
  usable,
  work,
  type Measurement,
  type Phone,
} from './phone';

/** A finger draws the next floor in, slower than people do, and lets go. */
async function turnPage({ devTools }: Phone) {
  const touch = (type: 'touchStart' | 'touchMove', x: number) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: 500 }] });
  await touch('touchStart', 330);
  for (let x = 330; x >= 50; x -= 5) {
    await touch('touchMove', x);
    await sleep(16);
  }
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await sleep(500);
}

/** The Rooms tab of a large house on a slow phone: how soon it opens, and how its floors turn. */
export async function measure(): Promise<Measurement[]> {
  const cloud = await startCloud({ site: await buildWeb(), quiet: true, rooms: 60 });
  const browser = await openBrowser();
  const phone = await takePhone(browser);
  const { page } = phone;
  await open(page, cloud.url);
  await signIn(page);
  await usable(page, '//*[text()="回家模式"]');
  await sleep(1000);
  await phone.slowDown();
  await tap(page, '房间');
  const first = await usable(page, '//*[@aria-label="设置客厅"]');

  await sleep(1000);
  const { longestTask } = await work(page, async () => {
    for (let floor = 0; floor < 4; floor++) await turnPage(phone);
  });
  await usable(page, '//*[@role="tab"][@aria-selected="true"][contains(., "1F")]');
  await browser.close();
  await cloud.close();
  return [
    { what: 'Rooms tab with 60 rooms: the first ones', value: first, unit: 'ms', limit: 500 },
    { what: 'longest task while floors turn', value: longestTask, unit: 'ms', limit: 50 },
  ];
}
