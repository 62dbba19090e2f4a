/*
 * Checks the energy and air reports by comparing the numbers on the screen with each other, since
 * no fixed readings are written here. Room and floor figures are read as text, turned into numbers
 * and held against the total or against their own order. Other tests slow down or refuse answers
 * through `cloud` and check that the page stays usable and does not jump. Charts are found by
 * their accessible name and driven by taps, drags and hovering.
 */
import type { Page } from '@playwright/test';
import { button, expect, test, text, told } from './support';

/**
 * Names match by substring unless `exact` is set, so 月 alone could also find a longer tab name.
 */
const choose = (page: Page, tab: string) => page.getByRole('tab', { name: tab, exact: true }).click();
/**
 * `parseFloat` stops at the unit: ['1.5kWh', '2kWh'] gives 3.5. An empty list gives 0.
 */
const kWh = (texts: string[]) => texts.reduce((sum, each) => sum + parseFloat(each), 0);

/** Taps the middle of a chart, and waits for the value that it shows there. */
async function touchChart(page: Page, words: RegExp) {
  const chart = page.getByRole('img', { name: words });
  await chart.tap();
  await expect(chart.getByText(words).first()).toBeVisible();
}

test('the energy report shows the house’s use, and the rooms with the highest', async ({ page }) => {
  await page.goto('/');
  await text(page, '日耗能').click();
  await choose(page, '月');
  await expect(text(page, '本月用电')).toBeVisible();

  const lastYear = `${new Date().getFullYear() - 1}年`;
  await choose(page, '自定义');
  await text(page, lastYear).click();
  await text(page, '-').first().click();
  // The month wheel turns to "-" (the whole year), which leaves the day wheel nothing but "-".
  await expect(page.locator('[aria-selected=true]').getByText('-', { exact: true })).toHaveCount(2);
  await text(page, '确定').click();
  await expect(text(page, '确定')).toHaveCount(0);
  // The step to the parent element widens the match from the year label to the block that also
  // holds its total.
  const use = text(page, lastYear).locator('xpath=..');
  await expect(use).toContainText('kWh');
  await touchChart(page, /\d kWh$/);

  // The total is the last line of that block: a text of "2023年" and "412.5 kWh" on two lines would
  // give 412.5.
  const total = parseFloat((await use.innerText()).split('\n').at(-1)!);
  // The locator is evaluated anew at each use, so it finds the rooms here and the floors after the
  // tab changes. Rows of a tab that is not showing are filtered out.
  const rows = page.getByText(/^[\d.]+kWh$/).filter({ visible: true });
  const rooms = (await rows.allInnerTexts()).map(parseFloat);
  // `toSorted` returns a copy. An in-place sort would compare the array with itself and pass for
  // every order.
  expect(rooms).toEqual(rooms.toSorted((a, b) => b - a));
  await choose(page, '楼层');
  await expect(text(page, 'B1')).toBeVisible();
  // With 0 digits the sum may differ from the total by less than 0.5, which leaves room for the
  // rounding of the single rows.
  expect(kWh(await rows.allInnerTexts())).toBeCloseTo(total, 0);

  await text(page, '月度用电报告').click();
  await expect(page.getByText(/^\d+月用电报告$/)).toBeVisible();
  await expect(text(page, '客厅空调')).toBeVisible();
});

test('slow answers block nothing, and nothing moves while another ranking loads', async ({ page, cloud }) => {
  // A day that has just begun has no energy to rank.
  cloud.pass({ until: '12:00' });
  await page.goto('/');
  // The delay hits the first opening only. The second one gets its data while the first answer is
  // still outstanding.
  cloud.alter({ path: '/house/energyTotal', delay: 90_000 });
  await text(page, '日耗能').click();
  await expect(text(page, '数据加载中...').first()).toBeVisible();
  await page.getByLabel('返回').click();
  await text(page, '日耗能').click();
  await expect(text(page, '影音室')).toBeVisible();
  await expect(text(page, '数据加载中...')).toHaveCount(0);

  cloud.alter({ path: '/house/energyTotalRanking', delay: 90_000 });
  const tab = page.getByRole('tab', { name: '楼层', exact: true });
  const top = async () => (await tab.boundingBox())!.y;
  // Waits until the new screen takes touches: Playwright scrolls it to and fro before that.
  await tab.click({ trial: true });
  // Brings the tab near the top, so that content above and below it could move it. The position is
  // read only after the scrolling has come that far.
  await tab.evaluate((element) => element.scrollIntoView());
  await expect.poll(top).toBeLessThan(300);
  const before = await top();
  await tab.click();
  await expect(text(page, '数据加载中...')).toBeVisible();
  // The exact comparison catches a page that shrinks when the ranking gives way to the loading
  // text, which would shift the tab under the finger.
  expect(await top()).toBe(before);
});

test('a chart follows the mouse only while its button is held', async ({ page }) => {
  await page.goto('/');
  await text(page, '日耗能').click();
  await text(page, '月度用电报告').click();
  // Every month has a 28th day, so the pattern fits whichever month the report covers.
  const chart = page.getByRole('img', { name: /-28 [\d.]+ kWh/ });
  const first = chart.locator('svg text').first();
  await expect(first).toHaveText('1日');
  // One colours the area below the line, and one fades each side on which the chart goes on.
  const gradients = chart.locator('linearGradient');
  await expect(gradients).toHaveCount(2);
  const at = (x: number) => ({ x, y: 100 });
  // Drags 150 pixels to the left in several moves. Before it the chart goes on to one side only,
  // which makes 1 + 1 = 2 gradients; afterwards it goes on to both, which makes 3.
  await chart.dragTo(chart, { sourcePosition: at(250), targetPosition: at(100), steps: 5 });
  await expect(first).not.toHaveText('1日');
  await expect(gradients).toHaveCount(3);

  // The mouse button is released outside the chart, which must end the drag.
  await chart.dragTo(button(page, '返回'), { sourcePosition: at(100) });
  const label = await first.textContent();
  // Moves the mouse 280 pixels with no button held. A drag that had not ended would shift the
  // labels.
  await chart.hover({ position: at(20) });
  await chart.hover({ position: at(300) });
  await expect(first).toHaveText(label!);
});

test('the air report changes the detector, and the readings on the home page', async ({ page, cloud }) => {
  await page.goto('/');
  const bar = page.getByLabel('环境监测');
  await expect(bar).toContainText('客厅');
  await bar.click();
  await choose(page, 'PM2.5');
  await touchChart(page, /PM2.5 : \d+/);

  // Can be called twice because a refused change leaves the living room's detector selected, and
  // the first click looks for exactly that one.
  const change = async () => {
    await text(page, '空气检测仪    客厅').click();
    await page.getByRole('radio', { name: '主卧空气检测仪' }).click();
  };
  cloud.alter({ path: '/house/homePageDevice', refuse: '设备正忙' });
  await change();
  await told(page, '设备正忙');
  await change();
  await expect(text(page, '主卧空气检测仪    主卧')).toBeVisible();

  await text(page, '参数配置').click();
  await page.getByRole('checkbox', { name: '湿度' }).uncheck();
  await page.getByRole('checkbox', { name: 'PM2.5' }).check();
  await text(page, '保存').click();
  // Now the text must begin with the bedroom and its temperature and end with the PM2.5 reading,
  // so both the new detector and the new choice of values are checked.
  await expect(bar).toContainText(/^主卧温度.*PM2.5 \d+$/);
});
