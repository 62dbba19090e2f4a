import { setTimeout as sleep } from 'node:timers/promises';
import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { startCloud, type Cloud } from '../cloud/server';
import { browserWith, signIn } from '../cloud/signIn';
import type { RouteName } from '../src/navigation/routes';

export { expect };

interface Fixtures {
  /** Phone number of the demo account that is signed in; '' opens the app as newly installed. */
  signedInAs: string;
  /**
   * The demo house, reset for each test, with the test controls: refuse or delay an answer, push a message, read which
   * requests came.
   */
  cloud: Cloud;
  /** Opens the app on a further phone, where another account is signed in. */
  openAs: (phone: string) => Promise<Page>;
  soundness: void;
}

/** A phone whose app remembers a sign-in. */
const signedIn = async ({ url }: Cloud, phone: string) => browserWith(url, await signIn(url, phone));

export const test = base.extend<Fixtures, { server: Cloud }>({
  server: [
    // eslint-disable-next-line no-empty-pattern -- Playwright reads here which fixtures are used
    async ({}, use) => {
      const server = await startCloud({ site: process.env.SITE, quiet: true });
      await use(server);
      await server.close();
    },
    { scope: 'worker' },
  ],
  signedInAs: ['13800138000', { option: true }],

  cloud: async ({ server }, use) => {
    server.reset();
    await use(server);
  },
  baseURL: ({ cloud }, use) => use(cloud.url),
  storageState: async ({ cloud, signedInAs }, use) => {
    await use(signedInAs ? await signedIn(cloud, signedInAs) : { cookies: [], origins: [] });
  },
  openAs: async ({ cloud, browser }, use) => {
    await use(async (phone) => {
      const context = await browser.newContext({ storageState: await signedIn(cloud, phone) });
      await context.addInitScript(listen);
      const page = await context.newPage();
      await page.goto(cloud.url);
      return page;
    });
  },

  soundness: [
    async ({ cloud, page }, use) => {
      await page.addInitScript(listen);
      const errors: string[] = [];
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
      await use();
      expect(errors, 'uncaught errors in the app').toEqual([]);
      expect(cloud.faults(), 'requests that break the contract').toEqual([]);
    },
    { auto: true },
  ],
});

/** Exactly this text on the front screen: while screens change, others are visible, too. */
export const text = (page: Page, words: string) =>
  page
    .getByText(words, { exact: true })
    .and(page.locator(':not([aria-hidden=true] *)'))
    .filter({ visible: true });

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** A web page inside the app, once its frame can be touched: from within, Playwright can't see what covers it. */
export async function webPage(page: Page, frame = 'iframe') {
  await page.locator(frame).hover({ trial: true });
  return page.frameLocator(frame);
}

/** Searches a device from the Home tab's list of devices. */
export async function search(page: Page, device: string) {
  await button(page, '全部设备').click();
  await button(page, '搜索').click();
  await page.getByPlaceholder('请输入关键字').fill(device);
  await page.keyboard.press('Enter');
}

/** Records all toasts, since they may be gone before a busy machine looks for them. */
function listen() {
  const told: string[] = [];
  Object.assign(window, { told });
  new MutationObserver((changes) => {
    for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes])) {
      const live = node instanceof Element ? node.querySelectorAll('[aria-live]') : [];
      for (const { textContent } of live) told.push(textContent ?? '');
    }
  }).observe(document, { subtree: true, childList: true });
}

/** Waits for a toast with these words that came after all toasts awaited before. */
export const told = (page: Page, words: string | RegExp) =>
  page.waitForFunction((wanted) => {
    const { told } = window as unknown as { told: string[] };
    const found = told.findIndex((text) => text.match(wanted));
    return found >= 0 && told.splice(0, found + 1);
  }, words);

/** Opens a screen, even one that only real phones lead to, by the navigation that React keeps of the front one. */
export const openScreen = (page: Page, name: RouteName, params: object) =>
  page.evaluate(
    ([name, params]) => {
      interface Part {
        return: Part;
        memoizedProps?: { navigation?: { push?: (name: string, params: object) => void } };
      }
      const front = document.elementFromPoint(innerWidth / 2, innerHeight / 2)!;
      let part: Part = Object.entries(front).find(([key]) => key.startsWith('__reactFiber'))![1];
      while (!part.memoizedProps?.navigation?.push) part = part.return;
      part.memoizedProps.navigation.push(name, params);
    },
    [name, params] as const,
  );

/** Solves the captcha, and enters the code from the SMS. */
export async function proveByCode(page: Page, cloud: Cloud, mobile: string) {
  await page.getByText('获取验证码').click();
  const slider = page.frameLocator('iframe').getByRole('slider');
  await slider.fill((await slider.getAttribute('aria-valuetext'))!.match(/\d+$/)![0]);
  await told(page, '获取验证码成功');
  await page.getByPlaceholder('请输入验证码').fill(cloud.smsCodes({ mobile })[0].code);
}

/** Sends the app to the background or brings it back. */
export const turnTheAppTo = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((now) => {
    Object.defineProperty(document, 'visibilityState', { value: now, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

/** The commands that devices have received, oldest first. */
export const commands = (cloud: Cloud) =>
  cloud
    .requests({ path: '/device/controlCommon' })
    .map(({ body: { id, token, sourceType, ...fields } }) => fields);

/**
 * Puts a finger on an element once it stands still and takes touches, which it doesn't while a screen opens. `right`
 * and `down` are shares of its width and height.
 */
export async function touch(on: Locator, right = 0.5, down = 0.5) {
  await on.hover({ trial: true });
  const { x, y, width, height } = (await on.boundingBox())!;
  const devTools = await on.page().context().newCDPSession(on.page());
  const place = { x: x + width * right, y: y + height * down };
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd') =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [place] });
  await send('touchStart');
  return {
    width,
    height,
    /** Moves the finger by so many points. */
    async move(right: number, down = 0, steps = 10) {
      const { x, y } = place;
      for (let step = 1; step <= steps; step++) {
        Object.assign(place, { x: x + (right * step) / steps, y: y + (down * step) / steps });
        // As slowly as a person, because the browser scrolls by the movement in each frame.
        await sleep(16);
        await send('touchMove');
      }
    },
    /** Rests before lifting, so that the content isn't flung on. */
    async lift() {
      await sleep(100);
      await send('touchMove');
      await send('touchEnd');
      await devTools.detach();
    },
  };
}

export async function drag(on: Locator, right: number, down = 0) {
  const finger = await touch(on);
  await finger.move(right, down);
  await finger.lift();
}
