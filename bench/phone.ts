import { chromium, type Browser, type Page } from '@playwright/test';
import { demoPassword } from '../cloud/accounts/demo';
import { findChromium } from '../tools/setup';

/** One result of the `measure` function that each file here exports. */
export interface Measurement {
  what: string;
  value: number;
  unit: string;
  /** The highest value allowed. */
  limit?: number;
}

type SignedIn = Awaited<ReturnType<ReturnType<Page['context']>['storageState']>>;

export const openBrowser = () => chromium.launch({ executablePath: findChromium() });

export const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

/** A phone without any data of the app. It runs at this computer's speed until `slowDown`. */
export async function takePhone(browser: Browser, storageState?: SignedIn, height = 812) {
  const context = await browser.newContext({
    viewport: { width: 375, height },
    hasTouch: true,
    isMobile: true,
    storageState,
  });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await page.addInitScript(() =>
    addEventListener('pointerdown', ({ timeStamp }) => Object.assign(window, { touched: timeStamp }), true),
  );
  return {
    page,
    devTools,
    slowDown: (rate = 4) => devTools.send('Emulation.setCPUThrottlingRate', { rate }),
  };
}

export type Phone = Awaited<ReturnType<typeof takePhone>>;

/** As an iPhone, which isn't asked to accept the privacy terms first. */
export const open = (page: Page, url: string) => page.goto(`${url}?phone=ios`, { waitUntil: 'commit' });

/** Types at a person's speed, because the app loads more code meanwhile. */
export async function signIn(page: Page, number = '13800138000') {
  await page.getByPlaceholder('请输入11位手机号').pressSequentially(number, { delay: 150 });
  await page.getByPlaceholder('请输入6至16位密码').pressSequentially(demoPassword, { delay: 150 });
  await page.getByRole('checkbox').check();
  await tap(page, '登录');
}

/** Taps what has this text or accessibility label. */
export async function tap(page: Page, name: string) {
  const found = page.getByText(name, { exact: true }).or(page.getByLabel(name, { exact: true }));
  await found.filter({ visible: true }).first().tap();
}

/** The ms from the last touch, or the start, until the element at this XPath can be touched. */
export async function usable(page: Page, path: string): Promise<number> {
  const reached = await page.waitForFunction((wanted) => {
    const found = document.evaluate(
      wanted,
      document,
      null,
      XPathResult.FIRST_ORDERED_NODE_TYPE,
    ).singleNodeValue;
    if (!(found instanceof Element) || found.matches(':disabled')) return false;
    const { x, y, width, height } = found.getBoundingClientRect();
    const isOnScreen = width > 0 && x >= 0 && x + width <= innerWidth;
    const isOnTop = found.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    return isOnScreen && isOnTop && performance.now() - ((window as { touched?: number }).touched ?? 0);
  }, path);
  return Number(await reached.jsonValue());
}

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Processor time, in millionths of a second. */
  tdur?: number;
  args: { name?: string };
}

/** How busy `run` keeps the page's thread, in processor time: other programs hardly change that. */
export async function work(page: Page, run: () => Promise<unknown>) {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: ['toplevel'] });
  const start = performance.now();
  await run();
  const passed = performance.now() - start;
  const { traceEvents } = JSON.parse(String(await browser.stopTracing())) as { traceEvents: TraceEvent[] };
  const threadOf = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
  const pages = traceEvents.filter(
    ({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain',
  );
  const threads = new Set(pages.map(threadOf));
  const tasks = traceEvents
    .filter((event) => event.name === 'ThreadControllerImpl::RunTask' && threads.has(threadOf(event)))
    .map(({ tdur = 0 }) => tdur / 1000);
  return { longestTask: Math.max(...tasks), busy: (100 * tasks.reduce((sum, ms) => sum + ms, 0)) / passed };
}
