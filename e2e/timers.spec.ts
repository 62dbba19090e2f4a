/*
 * Follows one daily timer of a lamp through the lamp's own settings, the list of timers for the
 * whole house, and the lamp's log. The timer is made in the first, switched off in the second, and
 * found off in the first, where it is switched on again. Then the cloud's time moves on, and the
 * lamp must go dark.
 */
import type { Page } from '@playwright/test';
import { button, expect, test, text } from './support';

async function openLampSettings(page: Page) {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).click();
  await text(page, '客厅主灯').click();
  await button(page, '设置').click();
}

test("a lamp's timer is switched among all of the house; when it runs, the lamp goes off and its log says why", async ({
  page,
  cloud,
}) => {
  await openLampSettings(page);
  await text(page, '定时').click();
  await button(page, '添加定时').last().click();
  await text(page, '开关').click();
  await text(page, '关闭').click();
  await text(page, '确定').click();
  await text(page, '每天').click();
  await text(page, '保存').click();
  // Here a timer's switch is named by its time alone, such as 7:30; in the list of the whole
  // house, the name ends with lamp and action.
  const timer = page.getByRole('switch', { name: /^\d+:\d\d$/ });
  await expect(timer).toBeChecked();

  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '定时管理').click();
  const onItsDay = page.getByRole('switch', { name: /客厅主灯 关闭$/ }).last();
  await onItsDay.click();
  await expect(onItsDay).not.toBeChecked();

  await openLampSettings(page);
  await text(page, '定时').click();
  await expect(timer).not.toBeChecked();
  await timer.click();
  await expect(timer).toBeChecked();
  await button(page, '返回').last().click();
  await button(page, '返回').last().click();
  const brightness = page.getByRole('slider', { name: '亮度' });
  await expect(brightness).toHaveAttribute('aria-valuenow', '80');
  // 86,400,000 ms are 24 hours, so a daily timer comes due whatever its time.
  cloud.pass({ ms: 86_400_000 });
  await expect(brightness).toHaveAttribute('aria-valuenow', '0');
  await button(page, '设置').click();
  await text(page, '日志').click();
  await expect(page.getByRole('button', { name: /^关闭.*定时/ }).first()).toBeVisible();
});
