/*
 * Runs the app's browser version in Chromium at the size of a phone model and reports where its
 * texts stand. The code has two halves: `takeBrowser` runs in Node and steers the page through
 * Playwright, while `prepare` is sent into the page and runs there. They meet in `visitScreen`,
 * which `prepare` leaves on `window` and `visit` calls. Inside the page, the way from an element
 * to its route, navigation or overlay leads through React's internal records.
 */
import { readFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { browserWith, signIn } from '../cloud/signIn';
import type { RouteName } from '../src/navigation/routes';
import { findChromium } from '../tools/setup';
import type { Part } from './drawing';
import type { Model } from './models';
import type { Seen } from './seen';
import { fontFiles } from './text';

/**
 * Exists in the page only. The declaration lets Node code name it inside `page.evaluate`.
 */
declare const visitScreen: (name: string, params: object, button?: string) => Promise<Seen[]>;

/** The phone's font, under a name for which the app asks. Its digits are as wide as `digitsOf` says. */
function fontFace(isIOS: boolean, weight: 400 | 700) {
  const file = readFileSync(fontFiles[`${isIOS ? 'Inter' : 'Roboto'}${weight}`], 'base64');
  return `@font-face {
    font-family: "PingFang SC";
    font-weight: ${weight};
    font-feature-settings: "tnum";
    src: url(data:font/ttf;base64,${file});
  }`;
}

/** Opens the browser version on the same model, for comparison. @param number Who is signed in, if anybody. */
export async function takeBrowser(host: string, { isIOS, width, height }: Model, number?: string) {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const stored = number ? await signIn(host, number) : { PersonalPrivacyProtocolShown: 'true' };
  const page = await browser.newPage({
    viewport: { width, height },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    reducedMotion: 'reduce',
    storageState: browserWith(host, stored),
  });
  // Must come before `goto`, so that `fetch` is already replaced when the app's scripts start.
  // Playwright sends the function as source text, so `prepare` can use nothing from this module
  // but types.
  await page.addInitScript(prepare);
  await page.goto(`${host}?phone=${isIOS ? 'ios' : 'android'}`);
  // Phones don't pull marks together that follow each other.
  const marks = '* { text-spacing-trim: space-all }';
  // Must come after `goto`, since a navigation replaces the document along with its styles.
  await page.addStyleTag({ content: [fontFace(isIOS, 400), fontFace(isIOS, 700), marks].join('') });
  // `first` is needed because Playwright refuses to wait on a locator that matches several
  // elements.
  const sees = (words: string) => {
    const found = page.getByText(words, { exact: true }).or(page.getByLabel(words, { exact: true }));
    return found.filter({ visible: true }).first().waitFor();
  };
  await (number ? sees('回家模式') : page.locator('input').first().waitFor());
  return {
    sees,
    tap: (tab: string) => page.getByRole('tab', { name: tab }).filter({ visible: true }).last().tap(),
    // `evaluate` takes a single argument, so the three values travel as one list and are spread in
    // the page. `params` must be plain data to get across.
    visit: (name: RouteName, params: object, button?: string) =>
      page.evaluate((given) => visitScreen(...given), [name, params, button] as const),
    close: () => browser.close(),
  };
}

/** Runs in the page, before the app. */
function prepare() {
  // React DOM keeps its record under a key with a random ending, hence the search by prefix.
  const partOf = (element: Element): Part | undefined =>
    Object.entries(element).find(([key]) => key.startsWith('__reactFiber'))?.[1];
  // Climbs from the element outwards until a component has a truthy value for the property. Falsy
  // values are passed over.
  const given = <Name extends keyof NonNullable<Part['memoizedProps']>>(element: Element, name: Name) => {
    for (let part: Part | null | undefined = partOf(element); part; part = part.return)
      if (part.memoizedProps?.[name]) return part.memoizedProps[name];
  };
  const texts = () => [...document.querySelectorAll('[dir=auto], input, textarea')];
  let asking = 0;
  const ask = window.fetch;
  // Counts a request until 10 ms after its answer or failure, so the app can react, perhaps with
  // another request, before `atRest` sees zero.
  window.fetch = async (...request) => {
    asking += 1;
    return ask(...request).finally(() => setTimeout(() => (asking -= 1), 10));
  };

  /** What covers the screens. */
  function overlays() {
    const above = new Set(texts().flatMap((element) => given(element, 'overlay') ?? []));
    return [...above].filter(({ kind }) => kind !== 'toast');
  }
  /** Answers as `visiting` does on phones. */
  function closeOverlays() {
    const open = overlays();
    // An alert is closed with the index of its last button: 1 for two buttons, -1 for none. A
    // spinner is left alone but still counted in the result, so callers go on waiting until it has
    // gone.
    for (const overlay of open)
      if (overlay.kind === 'alert') overlay.close((overlay.options.buttons ?? []).length - 1);
      else if (overlay.kind !== 'spinner') overlay.close();
    return open.length;
  }

  function see(element: Element): Seen | undefined {
    const box = element.getBoundingClientRect();
    const style = getComputedStyle(element);
    const [left, top, bottom] = [style.paddingLeft, style.paddingTop, style.paddingBottom].map(parseFloat);
    if (element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement) {
      const text = element.type === 'password' ? '•'.repeat(element.value.length) : element.value;
      // An input centres its text between the paddings: 40 high with 10 above and 6 below gives
      // 22. A textarea starts at the top: 10 above and a line height of 20 give 20.
      const middle =
        element instanceof HTMLInputElement
          ? (top + box.height - bottom) / 2
          : top + parseFloat(style.lineHeight) / 2;
      return {
        text: text || element.placeholder,
        x: box.x + left,
        y: box.y + middle,
        lines: 1,
        isCut: false,
      };
    }
    const range = document.createRange();
    range.selectNodeContents(element);
    const parts = [...range.getClientRects()].filter(({ width }) => width > 0);
    if (!parts.length) return undefined;
    const isClipped = style.overflow !== 'visible';
    // A line height of `normal` parses to NaN, so the height of the first piece takes its place.
    const high = parseFloat(style.lineHeight) || parts[0].height;
    const middles: number[] = [];
    for (const { y, height } of parts) {
      const middle = y + height / 2;
      const isSeen = !isClipped || middle < box.bottom;
      // Nested elements give several rectangles on one line, so middles less than half a line
      // apart count once. With a line height of 20, middles at 10, 12 and 30 make two lines.
      if (isSeen && !middles.some((other) => Math.abs(other - middle) < high / 2)) middles.push(middle);
    }
    const right = Math.max(...parts.map(({ right }) => right));
    return {
      text: element.textContent,
      x: Math.min(...parts.map(({ x }) => x)),
      y: middles[0],
      lines: middles.length,
      isCut: isClipped && (right > box.right + 0.5 || element.scrollHeight > element.clientHeight + 3),
    };
  }

  /** The texts of a screen, which may still be sliding in. */
  function textsOf(name: string) {
    const isOwn = (element: Element) => given(element, 'route')?.name === name;
    const own = texts().filter(isOwn);
    let screen = own[0];
    // Climbs to the outermost element of the same route. Its left edge is how far the screen has
    // still to slide, so a text at 336 in a screen at 320 is reported at 16.
    while (screen && isOwn(screen.parentElement!)) screen = screen.parentElement!;
    const aside = screen?.getBoundingClientRect().x;
    return own.flatMap((element) => {
      const seen = see(element);
      return seen ? { ...seen, x: seen.x - aside } : [];
    });
  }

  const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));
  /** Waits until everything has loaded and stands still. */
  async function atRest(look: () => Seen[]) {
    let seen: Seen[] = [];
    // While a screen slides in, sizes change by tiny fractions.
    const roughly = () =>
      JSON.stringify(seen, (_, value) => (typeof value === 'number' ? value.toFixed(1) : value));
    // Rest means three unchanged looks in a row, 20 ms apart. After 1000 rounds the last look is
    // returned without an error.
    for (let quiet = 0, rounds = 0; quiet < 3 && rounds < 1000; rounds += 1) {
      await wait(20);
      const before = roughly();
      seen = look();
      const isBusy = asking || !seen.length || seen.some(({ text }) => text === '数据加载中...');
      quiet = isBusy || before !== roughly() ? 0 : quiet + 1;
    }
    return seen;
  }

  /** Opens a screen as `visiting` does on phones, and returns the texts of it or of what its button opens over it. */
  async function visitScreen(name: string, params: object, button?: string) {
    while (closeOverlays()) await wait(10);
    const ways = [...document.querySelectorAll('div')].map((element) => given(element, 'navigation'));
    const way = ways.find((way) => way?.push && way.getState().routeNames.includes(name));
    if (!way) throw new Error(`No tab opens ${name}`);
    way.navigate(name, params);
    // An overlay that appears while the screen loads is closed, and the empty answer makes
    // `atRest` start counting afresh.
    let seen = await atRest(() => (closeOverlays() ? [] : textsOf(name)));
    if (button) {
      const own = [...document.querySelectorAll('[dir=auto], [aria-label]')].filter(
        (element) => given(element, 'route')?.name === name,
      );
      const found = own.findLast(
        (element) => element.ariaLabel === button || element.textContent === button,
      ) as HTMLElement;
      found.click();
      // The list stays empty, and the wait goes on, until the click has opened an overlay with
      // text.
      seen = await atRest(() => {
        const [above] = overlays();
        const own = texts().filter((element) => above && given(element, 'overlay') === above);
        return own.flatMap((element) => see(element) ?? []);
      });
    }
    // Takes the stack back to its first screen, so that visits don't pile up.
    way.popToTop();
    return seen;
  }
  Object.assign(window, { visitScreen });
}
