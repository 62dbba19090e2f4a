/*
 * Checks a device's settings and what they change elsewhere: in the list, in another device's
 * settings, in scenes and on the lamp itself. The first test stacks the settings of two devices
 * and edits the upper one. The others disable a lamp that a scene uses, and let a lamp run into
 * its time limit with the cloud's clock.
 */
import type { Page } from '@playwright/test';
import { button, expect, test, text, told } from './support';

/**
 * Role names match by substring unless exact is set, so a longer label containing the same words
 * would be found too.
 */
const toggle = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });
/**
 * Settings can lie on top of each other, each with a name field; the last visible one belongs to
 * the screen in front.
 */
const nameField = (page: Page) => page.getByLabel('设备名称').filter({ visible: true }).last();

test("settings opened from another device's settings belong to their own device", async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).click();
  await button(page, '全部设备').click();
  await button(page, '显示为列表').click();
  await text(page, '客厅双色温筒灯').click({ button: 'right' });
  await text(page, '设置').click();
  await toggle(page, '置顶').click();
  await told(page, '置顶成功');
  await toggle(page, '锁定设备').click();
  // Pinning and locking exclude each other, so the pin has to go before the lock is accepted.
  await told(page, '设备被置顶,无法锁定');
  await toggle(page, '置顶').click();
  await told(page, '取消置顶');
  // This lock is what later brings up 去解锁, the way from the other lamp's settings into this
  // device's own.
  await toggle(page, '锁定设备').click();
  await told(page, '设备已被锁定');
  await button(page, '返回').last().click();

  await text(page, '客厅主灯').click();
  await button(page, '设置').click();
  await expect(nameField(page)).toHaveValue('客厅主灯');
  await text(page, '所属网关').click();
  await text(page, '客厅双色温筒灯').click();
  await button(page, '去解锁').click();
  // The field must have changed from 客厅主灯 to this name. If it still showed the first lamp, the
  // edits below would go to the wrong device.
  await expect(nameField(page)).toHaveValue('客厅双色温筒灯');
  await toggle(page, '锁定设备').click();
  await told(page, '设备已解锁');
  await nameField(page).fill('客厅筒灯');
  await text(page, '位置').click();
  await text(page, '影音室').click();
  await told(page, '设备更换房间成功');
  await expect(text(page, 'B1  影音室')).toBeVisible();

  await button(page, '返回').last().click();
  await expect(text(page, '客厅主灯')).toBeVisible();
  await button(page, '返回').last().click();
  // Back in the list, the new name has reached the right device and the other lamp has kept its
  // own.
  await expect(text(page, '客厅筒灯')).toBeVisible();
  await expect(text(page, '客厅主灯')).toBeVisible();
});

test('a lamp that scenes use is disabled after the affected scenes were shown', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).click();
  await text(page, '客厅主灯').click();
  await button(page, '设置').click();
  await button(page, '停用').click();
  // The last button of that name is the one that confirms. It leads to the affected scenes first,
  // and disabling needs the tick and another confirmation.
  await button(page, '停用').last().click();
  await text(page, '回家模式').waitFor();
  await text(page, '已确认上述操作').click();
  await button(page, '停用').last().click();
  await told(page, '设备已停用');
  // The removed device's settings and panel have closed.
  await expect(text(page, '主卧空调')).toBeVisible();
  // Checked after another device has appeared, since a list that is still empty would pass.
  await expect(text(page, '客厅主灯')).toHaveCount(0);
});

test('a lamp with a limit of one minute goes off by itself', async ({ page, cloud }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).click();
  await text(page, '客厅主灯').click();
  const brightness = page.getByRole('slider', { name: '亮度' });
  // The lamp has to be on at the start, or the 0 at the end would prove nothing.
  await expect(brightness).not.toHaveAttribute('aria-valuenow', '0');
  await button(page, '设置').click();
  await text(page, '最长开启').click();
  await text(page, '1分钟').click();
  await text(page, '保存').click();
  await told(page, '保存成功');
  await button(page, '返回').last().click();
  // Exactly the limit of one minute, so the lamp must go off at its end and not some time later.
  cloud.pass({ ms: 60_000 });
  await expect(brightness).toHaveAttribute('aria-valuenow', '0');
});
