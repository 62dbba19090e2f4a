import { setTimeout as sleep } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { startCloud } from '../cloud/server';
import { screensIn } from '../src/app/screens';
import { allTabs, type RouteName, type StackName } from '../src/navigation/routes';
import { buildWeb } from '../tools/setup';
import { forStaff, paramsFor } from './params';
import { open, openBrowser, signIn, takePhone, tap, usable, type Measurement, type Phone } from './phone';

const LIMIT = 400;

/** The tab in which each stack's screens open. */
const tabs = { Home: '收藏', Room: '房间', Smart: '智能', User: '我的' } as const;

interface Navigation {
  push?: (name: string, params: object) => void;
  popToTop: () => void;
}
/** React's internal record of a component. */
interface Part {
  return?: Part;
  memoizedProps?: { navigation?: Navigation };
}
interface Marks {
  touched: number;
  before: WeakSet<Element>;
  stack: Navigation;
  entered: Element;
}

/** Covers the current screen with a button that opens another one, as the app's own buttons do. */
const offer = (page: Page, name: RouteName) =>
  page.evaluate(
    ([name, params]) => {
      const front = document.elementFromPoint(innerWidth / 2, innerHeight / 2)!;
      let part = Object.entries(front).find(([key]) => key.startsWith('__reactFiber'))?.[1] as Part;
      while (!part.memoizedProps?.navigation?.push) part = part.return!;
      const { navigation } = part.memoizedProps;
      document.body.insertAdjacentHTML('beforeend', '<button style="position:fixed;top:0">open</button>');
      const button = document.body.lastElementChild as HTMLElement;
      button.onclick = () => {
        button.remove();
        navigation.push!(name, params);
      };
      Object.assign(window, { before: new WeakSet(document.querySelectorAll('*')), stack: navigation });
    },
    [name, paramsFor(name)] as const,
  );

/** The ms from the tap until the new screen can be touched and has loaded everything. */
async function opened(page: Page): Promise<number> {
  const reached = await page.waitForFunction(() => {
    const { before, touched } = window as unknown as Marks;
    let screen = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    if (!screen || before.has(screen)) return false;
    while (!before.has(screen.parentElement!)) screen = screen.parentElement!;
    Object.assign(window, { entered: screen });
    // A cover takes all touches while the screen slides in.
    const isThere = [...screen.querySelectorAll('[dir=auto], button')].some((part) => {
      const { x, y, width, height } = part.getBoundingClientRect();
      return part.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    });
    const isAwaited = screen.querySelector('[aria-busy=true]') || /数据加载中/.test(screen.textContent);
    return isThere && !isAwaited && performance.now() - touched;
  });
  return Number(await reached.jsonValue());
}

/** Closes the screen. Some screens ask a question that stays on top until it's answered. */
async function leave(page: Page) {
  await page.evaluate(() => (window as unknown as Marks).stack.popToTop());
  const isGone = () => !(window as unknown as Marks).entered.isConnected;
  const answer = page.getByText(/^(取消|确定|知道了|不同意)$/).filter({ visible: true });
  while (!(await page.waitForFunction(isGone, undefined, { timeout: 2000 }).catch(() => false)))
    await answer.first().tap({ timeout: 5000 });
}

/** Opens all screens of a stack, or those in `names`, and adds their times to `times`. */
async function openAll(
  { page, slowDown }: Phone,
  stack: StackName,
  times: Map<string, number>,
  names = screensIn(stack).filter((name) => !forStaff.includes(name)),
) {
  await slowDown();
  for (const name of names) {
    if (name === stack || times.has(name)) continue;
    // Other programs on this computer only make a run slower, so the fastest run counts.
    for (let tries = 0; tries < 3 && !(times.get(name)! <= LIMIT); tries++) {
      await sleep(500);
      await offer(page, name);
      await tap(page, 'open');
      // A screen that never opens counts as infinitely slow.
      const ms = await opened(page).catch(() => Infinity);
      times.set(name, Math.min(ms, times.get(name) ?? Infinity));
      await leave(page);
    }
  }
  await slowDown(1);
}

/** Opens every screen on a slow phone. */
export async function measure(): Promise<Measurement[]> {
  const cloud = await startCloud({ site: await buildWeb(), quiet: true });
  const browser = await openBrowser();
  const times = new Map<string, number>();

  const phoneOf = async (number?: string) => {
    const phone = await takePhone(browser);
    await open(phone.page, cloud.url);
    await signIn(phone.page, number);
    await usable(phone.page, '//*[text()="回家模式"]');
    return phone;
  };
  const choose = ({ page }: Phone, tab: string) =>
    page.getByRole('tab', { name: tab }).filter({ visible: true }).last().tap();

  const phone = await phoneOf();
  for (const tab of allTabs) {
    await choose(phone, tabs[tab]);
    await openAll(phone, tab, times);
  }
  const engineer = await phoneOf('13800138004');
  await choose(engineer, tabs.User);
  await openAll(engineer, 'User', times, forStaff);

  const guest = await takePhone(browser);
  await open(guest.page, cloud.url);
  await usable(guest.page, '//input');
  await openAll(guest, 'Login', times);
  await browser.close();
  await cloud.close();

  const slowest = [...times].sort(([, a], [, b]) => b - a);
  return slowest
    .filter(([, ms], index) => !index || ms > LIMIT)
    .map(([name, value]) => ({
      what: `of ${times.size} screens opened, ${name}`,
      value,
      unit: 'ms',
      limit: LIMIT,
    }));
}
