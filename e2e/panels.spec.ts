import type { Page } from '@playwright/test';
import type { Cloud } from '../cloud/server';
import { expect, test } from './support';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
});

const text = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).first();
const button = (page: Page, name: string | RegExp) => page.getByLabel(name).filter({ visible: true }).last();
const commands = (cloud: Cloud) =>
  cloud
    .requests({ path: '/device/controlCommon' })
    .map(({ body: { id, token, sourceType, ...fields } }) => fields);

test('a lamp follows the finger, and a refused value goes back', async ({ page, cloud }) => {
  await text(page, '客厅主灯').click();
  await text(page, '80 %').waitFor();
  const { x, y, width, height } = (await page.getByRole('slider', { name: '亮度' }).boundingBox())!;
  await page.mouse.move(x + width * 0.8, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width * 0.4, y + height / 2, { steps: 8 });
  const level = await page
    .getByText(/^\d\d %$/)
    .filter({ visible: true })
    .textContent();
  expect(parseInt(level!)).toBeLessThan(50);
  expect(commands(cloud)).toEqual([]);
  await page.mouse.up();
  await expect.poll(() => commands(cloud)).toEqual([{ light: parseInt(level!) }]);

  cloud.alter({ path: '/device/controlCommon', refuse: '设备忙' });
  await button(page, '亮度 100').click();
  await text(page, '设备忙').waitFor();
  await expect(text(page, level!)).toBeVisible();
  await button(page, '返回').click();
  await expect(text(page, level!.replace(' ', ''))).toBeVisible();
});

test('a quick finger sets a slider to where it lets go', async ({ page }) => {
  /** A browser tells of one place on the way, and of the end. */
  const flick = async (name: string, thumb: number, share: number) => {
    const slider = page.getByRole('slider', { name }).filter({ visible: true }).first();
    const { x, y, width, height } = (await slider.boundingBox())!;
    const [middleX, middleY] = [x + width / 2, y + height / 2];
    await page.mouse.move(middleX, middleY);
    await page.mouse.down();
    // A point more, since steps count once they are whole.
    await page.mouse.move(middleX + (width - thumb) * share + Math.sign(share), middleY, { steps: 2 });
    await page.mouse.up();
    return slider;
  };
  const lamp = await flick('客厅主灯', 24, -0.5);
  await expect(lamp).toHaveAttribute('aria-valuenow', '30');
  await text(page, '客厅主灯').click();
  await text(page, '30 %').waitFor();
  await expect(await flick('亮度', 32, 0.4)).toHaveAttribute('aria-valuenow', '70');
  // Beyond the slider, where the browser no longer tells of every place.
  await expect(await flick('亮度', 32, -0.9)).toHaveAttribute('aria-valuenow', '0');
});

test('a relay is switched on its own page, however quickly, and the list follows', async ({
  page,
  cloud,
}) => {
  await button(page, '全部').click();
  await button(page, '搜索').click();
  await page.getByPlaceholder('请输入关键字').fill('玄关射灯');
  await page.keyboard.press('Enter');
  const own = page.getByRole('switch').filter({ visible: true });
  await expect(own).not.toBeChecked();
  await text(page, '玄关射灯').dblclick();
  const big = button(page, '开关');
  cloud.alter({ path: '/device/controlCommon', delay: 700 });
  await big.click();
  await big.click();
  // The first answer is the last to come.
  await page.waitForTimeout(1000);
  await expect(big).not.toBeChecked();
  await big.click();
  await expect(big).toBeChecked();
  // The double tap has opened one panel.
  await button(page, '返回').click();
  await expect(own).toBeChecked();
});

test('an air conditioner for the night', async ({ page, cloud }) => {
  await text(page, '主卧空调').click();
  await button(page, '模式 制冷').click();
  await button(page, '模式 制热').click();
  await button(page, '风速 低风').click();
  await button(page, '降低温度').click();
  await button(page, '降低温度').click();
  await expect
    .poll(() => commands(cloud))
    .toEqual([{ pattern: 8 }, { pattern: 2 }, { speed: 2 }, { temperature: 25 }, { temperature: 24 }]);
  await button(page, '返回').click();
  await expect(text(page, '24℃')).toBeVisible();
  await text(page, '主卧空调').click();
  await expect(text(page, '除湿')).toBeVisible();
  await expect(text(page, '中风')).toBeVisible();
});
