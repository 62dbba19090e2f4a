import type { Page } from '@playwright/test';
import { expect, test } from './support';

const text = (page: Page, words: string) => page.getByText(words, { exact: true }).filter({ visible: true });
const choose = (page: Page, tab: string) => page.getByRole('tab', { name: tab, exact: true }).click();
const kWh = (texts: string[]) => texts.reduce((sum, each) => sum + parseFloat(each), 0);

/** What stands beside a touched place of the chart. */
async function touchChart(page: Page, words: RegExp) {
  const chart = page.getByRole('img', { name: words });
  const { width, height } = (await chart.boundingBox())!;
  await chart.tap({ position: { x: width / 2, y: height / 2 } });
  await expect(chart.getByText(words).first()).toBeVisible();
}

test('what the house used, and which room most', async ({ page }) => {
  await page.goto('/');
  await text(page, '日耗能').click();
  await choose(page, '月');
  await expect(text(page, '本月用电')).toBeVisible();

  const lastYear = `${new Date().getFullYear() - 1}年`;
  await choose(page, '自定义');
  await text(page, lastYear).click();
  await text(page, '-').first().click();
  await text(page, '确定').click();
  await expect(text(page, '确定')).toHaveCount(0);
  const use = text(page, lastYear).locator('xpath=..');
  await expect(use).toContainText('kWh');
  await touchChart(page, /\d kWh$/);

  const total = parseFloat((await use.innerText()).split('\n').at(-1)!);
  const rows = page.getByText(/^[\d.]+kWh$/);
  const rooms = (await rows.allInnerTexts()).map(parseFloat);
  expect(rooms).toEqual(rooms.toSorted((a, b) => b - a));
  await choose(page, '楼层');
  await expect(text(page, 'B1')).toBeVisible();
  expect(kWh(await rows.allInnerTexts())).toBeCloseTo(total, 0);

  await text(page, '月度用电报告').click();
  await expect(page.getByText(/^\d+月用电报告$/)).toBeVisible();
  await expect(text(page, '客厅空调')).toBeVisible();
});

test('how the air was, by another detector, and what the dashboard shows of it', async ({ page, cloud }) => {
  await page.goto('/');
  const bar = page.getByLabel('环境监测');
  await expect(bar).toContainText('客厅');
  await bar.click();
  await choose(page, 'PM2.5');
  await touchChart(page, /PM2.5 : \d+/);

  const change = async () => {
    await text(page, '空气检测仪    客厅').click();
    await page.getByRole('radio', { name: '主卧空气检测仪' }).click();
  };
  cloud.alter({ path: '/house/homePageDevice', refuse: '设备正忙' });
  await change();
  // Toasts are short: this looks all the time.
  await page.getByText('设备正忙').last().waitFor();
  await change();
  await expect(text(page, '主卧空气检测仪    主卧')).toBeVisible();

  await text(page, '参数配置').click();
  await page.getByRole('checkbox', { name: '湿度' }).uncheck();
  await page.getByRole('checkbox', { name: 'PM2.5' }).check();
  await text(page, '保存').click();
  await expect(bar).toContainText(/^主卧温度.*PM2.5 \d+$/);
});
