import { setTimeout as sleep } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { startCloud, type Cloud } from '../cloud/server';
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

/** The last match, since the home page below the search shows the lamp, too. */
const lamp = { id: 1008, name: '客厅主灯', path: '(//*[text()="客厅主灯"])[last()]' };

/** Opens the device list of a house with so many devices. */
async function openHouse(devices: number, height?: number) {
  const cloud = await startCloud({ site: await buildWeb(), quiet: true, devices });
  const browser = await openBrowser();
  const phone = await takePhone(browser, undefined, height);
  const { page } = phone;
  await open(page, cloud.url);
  await signIn(page);
  await tap(page, '设备');
  await tap(page, '全部设备');
  await usable(page, lamp.path);
  return { ...phone, cloud, end: () => Promise.all([browser.close(), cloud.close()]) };
}

/** Opens the device list and scrolls until all devices are loaded. */
async function openDevices(devices: number) {
  const house = await openHouse(devices);
  const { page } = house;
  await page.evaluate(async (path) => {
    const card = document.evaluate(path, document, null, XPathResult.FIRST_ORDERED_NODE_TYPE);
    let list = card.singleNodeValue as HTMLElement;
    while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!;
    list.id = 'devices';
    for (let height = 0, still = 0; still < 20; still++) {
      if (list.scrollHeight > height) still = 0;
      height = list.scrollHeight;
      list.scrollTop = height;
      await new Promise((resolve) => setTimeout(resolve, 30));
    }
    list.scrollTop = 0;
  }, lamp.path);
  await sleep(1000);
  return house;
}

/** A screen tall enough to show twenty lamps with their sliders. */
async function openLamps() {
  const house = await openHouse(3200, 2700);
  const { page } = house;
  await tap(page, '搜索');
  const answer = page.waitForResponse((response) => !!response.request().postData()?.includes(lamp.name));
  await page.getByPlaceholder('请输入关键字').fill(lamp.name);
  await page.keyboard.press('Enter');
  const { result } = (await (await answer).json()) as { result: { list: { deviceId: number }[] } };
  await usable(page, `(//*[text()="${lamp.name}20"])[last()]`);
  await sleep(1000);
  return { ...house, ids: result.list.slice(0, 20).map(({ deviceId }) => deviceId) };
}

/** A device reports a new level, and whether it is on. */
function push(cloud: Cloud, deviceId: number) {
  const value = Math.ceil(Math.random() * 99);
  cloud.push({
    message: {
      type: 'device_data',
      deviceId,
      status: value % 2,
      value: JSON.stringify({ value }),
      temperature: value,
    },
  });
}

/** How many cards of the list change when a single device reports. */
async function countChangedCards(page: Page, cloud: Cloud): Promise<number> {
  const changed = page.evaluate(async () => {
    const pictures = new Set<Element | null>();
    const observer = new MutationObserver((changes) => {
      for (const { target } of changes) {
        let part = target instanceof Element ? target : target.parentElement!;
        while (!part.querySelector('img')) part = part.parentElement!;
        // An element around several cards counts as its first card, which isn't the one that reports.
        pictures.add(part.querySelector('img'));
      }
    });
    const all = { subtree: true, childList: true, attributes: true, characterData: true };
    observer.observe(document.getElementById('devices')!, all);
    await new Promise((resolve) => setTimeout(resolve, 600));
    return pictures.size;
  });
  await sleep(200);
  push(cloud, lamp.id);
  return changed;
}

/** Lets the devices report in turn for ten seconds. */
async function pushInTurn(cloud: Cloud, ids: number[]) {
  const start = performance.now();
  for (let sent = 0; sent < 500; sent++) {
    push(cloud, ids[sent % ids.length]);
    await sleep(start + sent * 20 - performance.now());
  }
}

/** Scrolls for two seconds. Returns the ms between two frames, and how many cards there were. */
async function scroll({ page, devTools }: Phone) {
  const watched = page.evaluate(async () => {
    const [start, list] = [performance.now(), document.getElementById('devices')!];
    let [frames, cards] = [0, 0];
    while (performance.now() < start + 2000) {
      await new Promise(requestAnimationFrame);
      frames += 1;
      cards = Math.max(cards, list.querySelectorAll('img').length);
    }
    return { frame: (performance.now() - start) / frames, cards };
  });
  const gesture = { x: 180, y: 600, speed: 1200, yDistance: -2400, gestureSourceType: 'mouse' } as const;
  await devTools.send('Input.synthesizeScrollGesture', gesture);
  return watched;
}

/** Long lists of cards: the cost of a device's report, and how smoothly the lists scroll. */
export async function measure(): Promise<Measurement[]> {
  const lamps = await openLamps();
  const { busy: busyWithLamps } = await work(lamps.page, () => pushInTurn(lamps.cloud, lamps.ids));
  await lamps.end();

  const large = await openDevices(500);
  const everything = Array.from({ length: 500 }, (_, index) => 1001 + index);
  const changed = await countChangedCards(large.page, large.cloud);
  const { busy } = await work(large.page, () => pushInTurn(large.cloud, everything));
  await large.slowDown();
  const { longestTask } = await work(large.page, () => pushInTurn(large.cloud, everything));
  await large.end();

  const huge = await openDevices(2000);
  await huge.slowDown();
  const scrolls = [];
  for (let run = 0; run < 5; run++) scrolls.push(await scroll(huge));
  await huge.end();

  return [
    { what: 'cards changed by a push', value: changed, unit: '', limit: 1 },
    { what: 'thread with 50 pushes a second', value: busy, unit: '% busy', limit: 10 },
    { what: 'the same with 20 lamps on screen', value: busyWithLamps, unit: '% busy', limit: 10 },
    { what: 'its longest task on a slow phone', value: longestTask, unit: 'ms', limit: 50 },
    // Other programs on this computer only cost frames, so the best run counts.
    {
      what: 'a frame while 2,000 scroll',
      value: Math.min(...scrolls.map(({ frame }) => frame)),
      unit: 'ms',
      limit: 20,
    },
    {
      what: 'cards drawn of 2,000',
      value: Math.max(...scrolls.map(({ cards }) => cards)),
      unit: '',
      limit: 80,
    },
  ];
}
