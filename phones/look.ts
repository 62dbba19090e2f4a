import { join, relative } from 'node:path';
import { chromium } from '@playwright/test';
import { forStaff, paramsFor } from '../bench/params';
import { startCloud } from '../cloud/server';
import { signIn } from '../cloud/signIn';
import { screens } from '../src/app/screens';
import { LocalStorageKeys } from '../src/config/constants';
import type { RouteName } from '../src/navigation/routes';
import { buildPrograms, findChromium, root } from '../tools/setup';
import { models } from './models';
import { takePhone } from './phone';
import { pictureOf } from './picture';

/** Milliseconds. What is to be tapped was there at once or won't come. */
const PATIENCE = 1000;

/** Draws screens as phones do. A word that names none is tapped on the screen before it, or at home. */
export async function look(words: string[]) {
  const isDark = words.includes('dark');
  const wanted: { name: RouteName; taps: string[] }[] = [];
  for (const word of words.filter((word) => word !== 'dark')) {
    if (word in screens) wanted.push({ name: word as RouteName, taps: [] });
    else if (wanted.length) wanted.at(-1)!.taps.push(word);
    else wanted.push({ name: 'Home', taps: [word] });
  }

  const [build, browser, ...clouds] = await Promise.all([
    buildPrograms(),
    chromium.launch({ executablePath: findChromium() }),
    // Each phone has its own house, since what is tapped may change it. The page that draws them has no address, and
    // must be let in to use pictures as masks.
    startCloud({ quiet: true, page: 'null' }),
    startCloud({ quiet: true, page: 'null' }),
  ]);
  const page = await browser.newPage({ deviceScaleFactor: 2 });

  for (const { name, taps } of wanted) {
    const phones = await Promise.all(
      (['android', 'ios'] as const).map(async (platform, index) => {
        const cloud = clouds[index];
        cloud.reset();
        const phone = takePhone(build, platform, cloud.url);
        const stack = screens[name].stacks.find((stack) => stack !== 'Login');
        const number = forStaff.includes(name) ? '13800138004' : '13800138000';
        const stored = stack ? await signIn(cloud.url, number) : { PersonalPrivacyProtocolShown: 'true' };
        phone.start({ ...stored, ...(isDark && { [LocalStorageKeys.kAppThemeIsDark]: '1' }) });
        // A tab must have been opened before its screens can be.
        if (stack) (await phone.open('Home', {})).navigate(stack, {});
        await phone.open(name, paramsFor(name));
        await phone.rest();
        for (const words of taps) {
          await phone.tap(words, PATIENCE);
          await phone.rest();
        }
        return { views: phone.views, model: models[platform] };
      }),
    );
    await page.setContent(pictureOf(phones));
    const file = join(root, 'dist/look', `${[name, ...(isDark ? ['dark'] : []), ...taps].join('-')}.png`);
    await page.locator('main').screenshot({ path: file });
    console.log(relative(root, file));
  }
}
