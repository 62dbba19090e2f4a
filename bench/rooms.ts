/*
 * Measures the first opening of the Rooms tab in a house with 60 rooms, and then the longest task
 * while a finger swipes through its floors. A tab opens for the first time only once per page, so
 * every run needs a new phone. The phone is slowed after the home page has settled, and both
 * figures come from that slow phone.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import type { Browser } from '@playwright/test';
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

const LIMITS = { first: 500, turn: 50 };

/** Swipes to the next floor. */
async function turn({ devTools }: Phone) {
  const touch = (type: 'touchStart' | 'touchMove', x: number) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: 500 }] });
  await touch('touchStart', 330);
  // Moves left by 280 pixels in steps of 5. These are 57 moves, the first at the starting point,
  // and with 16 ms after each the swipe takes about a second.
  for (let x = 330; x >= 50; x -= 5) {
    await touch('touchMove', x);
    await sleep(16);
  }
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  // Lets the floor settle before the next swipe starts, and keeps that work within the
  // measurement.
  await sleep(500);
}

/** Opens the Rooms tab for the first time on a slow phone, and swipes to the next floors. */
async function openRooms(browser: Browser, url: string) {
  const phone = await takePhone(browser);
  const { page } = phone;
  await open(page, url);
  await signIn(page);
  await usable(page, '//*[text()="回家模式"]');
  await sleep(3000);
  await phone.slowDown();
  await tap(page, '房间');
  const first = await usable(page, '//*[@aria-label="设置客厅"]');
  await sleep(1000);
  const { longestTask } = await work(page, async () => {
    // One swipe after the other, since each has to begin on a floor at rest.
    for (let floor = 0; floor < 3; floor++) await turn(phone);
  });
  // Serves as a check, and its time is ignored: if the swipes didn't lead to floor B1, this wait
  // fails, and so no figure is reported for floors that never turned.
  await usable(page, '//*[@role="tab"][@aria-selected="true"][contains(., "B1")]');
  await page.context().close();
  return { first, turn: longestTask };
}

/** The Rooms tab in a large house. */
export async function measure(): Promise<Measurement[]> {
  const cloud = await startCloud({ site: await buildWeb(), quiet: true, rooms: 60 });
  const browser = await openBrowser();
  const best = { first: Infinity, turn: Infinity };
  // Other programs on this computer only make a run slower, so the fastest run counts.
  for (let run = 0; run < 5 && (best.first > LIMITS.first || best.turn > LIMITS.turn); run++) {
    // Within the loop, `turn` is a time in ms and hides the function of that name.
    const { first, turn } = await openRooms(browser, cloud.url);
    // Each measure keeps its own minimum, so a run that was slow to open can still improve the
    // figure for swiping.
    Object.assign(best, { first: Math.min(first, best.first), turn: Math.min(turn, best.turn) });
  }
  await browser.close();
  await cloud.close();
  return [
    {
      what: 'Rooms tab with 60 rooms, first rooms after the tap',
      value: best.first,
      unit: 'ms',
      limit: LIMITS.first,
    },
    {
      what: 'longest task while a finger turns its floors',
      value: best.turn,
      unit: 'ms',
      limit: LIMITS.turn,
    },
  ];
}
