/*
 * Opens screens directly with sample parameters and measures what the browser has laid out, mostly
 * on a viewport of 320 by 568. Trial hovers wait until a part is in place, then boxes, hit points
 * and scroll sizes tell whether it is covered, wrapped, out of sight or cut.
 */
import { paramsFor } from '../bench/params';
import type { RouteName } from '../src/navigation/routes';
import { button, expect, openScreen, test, text } from './support';

test.use({ viewport: { width: 320, height: 568 } });

/** Screens with parts that a sheet, a button or another text once covered on low phones. */
const screens: [RouteName, string[]][] = [
  ['AirConditioner', ['降低温度', '升高温度']],
  ['SwitchBinding', ['点击开始']],
  ['TTLockScanRemind', ['触摸锁屏幕，唤醒屏幕']],
  [
    'WifiDoorAddUnlockModePage',
    ['请根据提示，将手指放在指纹采集器上，\n抬起、按压，重复此步骤以录入您的指纹'],
  ],
];

test('nothing covers the controls and instructions of a low phone', async ({ page }) => {
  await page.goto('/');
  for (const [name, parts] of screens) {
    // A trial hover moves nothing but waits until the home page is uncovered, so each round starts
    // from there after the way back.
    await text(page, '回家模式').hover({ trial: true });
    await openScreen(page, name, paramsFor(name));
    for (const part of parts) {
      // A part may be a button or plain text, and a button's own text can match too, hence the
      // first of them.
      const found = button(page, part).or(text(page, part)).first();
      await found.hover({ trial: true });
      // The box is taken after the hover, which has scrolled the part into view. For a part at y
      // 500 with a height of 48 the point below lies at 544, four pixels above its edge.
      const { x, y, width, height } = (await found.boundingBox())!;
      // The exact point, also near the lower edge: browsers move a finger's tap to the nearest control.
      const isFree = await found.evaluate(
        (own, [x, y]) => own.contains(document.elementFromPoint(x, y)),
        [x + width / 2, y + height - 4],
      );
      expect(isFree, `${part} on ${name}`).toBe(true);
    }
    await button(page, '返回').click();
  }
});

test('the row of a device grows with its name', async ({ page }) => {
  await page.goto('/');
  await text(page, '回家模式').waitFor();
  await openScreen(page, 'ExecuteSelectDevice', paramsFor('ExecuteSelectDevice'));
  const heightOf = async (name: string) => (await page.getByRole('checkbox', { name }).boundingBox())!.height;
  // The long name needs more lines than the short one, so equal heights would mean that it is cut
  // or overflows.
  expect(await heightOf('负一层影音室天花板氛围灯带')).toBeGreaterThan(await heightOf('书房五孔插座'));
});

test('figures keep their signs and units beside them', async ({ page }) => {
  await page.goto('/');
  await text(page, '回家模式').waitFor();
  await openScreen(page, 'ElectricityRank', paramsFor('ElectricityRank'));
  for (const figure of [/^¥ [\d.]+$/, /^[\d.]+ kWh$/]) {
    // Less than 30 pixels leaves room for one line, so a sign or unit that wrapped would show as a
    // taller box.
    expect((await page.getByText(figure).first().boundingBox())!.height, `${figure}`).toBeLessThan(30);
  }
});

test('what a person needs next is in sight without scrolling', async ({ page, cloud }) => {
  // Without favourites the home page offers 去设置 instead. The answer stays empty for every request,
  // as the page may ask more than once.
  cloud.alter({ path: '/home/infoTop10Favorite', result: [], times: Infinity });
  await page.goto('/');
  await expect(button(page, '去设置')).toBeInViewport({ ratio: 1 });
  await openScreen(page, 'RobotHome', paramsFor('RobotHome'));
  await expect(text(page, '当前有空闲机器人')).toBeInViewport({ ratio: 1 });
  await button(page, /召唤/).click();
  await page.getByRole('switch', { name: '无验证码取件' }).click();
  await expect(page.getByLabel('取件验证码')).toBeInViewport({ ratio: 1 });
});

test('the longest name of a region fits on its wheel', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).tap();
  await text(page, '售后服务').waitFor();
  await openScreen(page, 'ApplyforDebug', {});
  await text(page, '服务地址').click();
  // Each wheel depends on the choice before it, so the order is province, city, county.
  for (const name of ['云南省', '临沧市', '双江拉祜族佤族布朗族傣族自治县']) {
    await page.getByRole('menuitem', { name, exact: true }).click();
  }
  // Content larger than its own box, in either direction, counts as cut.
  const isCut = ({ scrollWidth, clientWidth, scrollHeight, clientHeight }: HTMLElement) =>
    scrollWidth > clientWidth || scrollHeight > clientHeight;
  expect(await text(page, '双江拉祜族佤族布朗族傣族自治县').evaluate(isCut)).toBe(false);
});
