/*
 * Plays a search of a lighting gateway that ends while its page is closed. The test moves the
 * cloud's clock instead of waiting, then follows the found lamps from the notice to their group.
 */
import { button, expect, test, text, told } from './support';

test('the owner leaves a search of the lighting bus, hears of it, and switches what it found as a group', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '设备管理').click();
  await text(page, '一楼弱电箱DALI照明网关').click();
  await expect(text(page, '客厅主灯')).toBeVisible();
  await button(page, '更多操作').click();
  await text(page, '扫描设备').click();
  await expect(text(page, '正在扫描')).toBeVisible();
  await button(page, '返回').last().click();
  await expect(text(page, '客厅主灯')).toBeVisible();
  await expect(text(page, '餐厅筒灯1')).toBeHidden();

  // The lamps may only appear once the search's minute has gone by in the cloud.
  cloud.pass({ ms: 60_000 });
  await told(page, '本次检测到6个设备');
  const lamp = page.getByRole('switch', { name: '餐厅筒灯1' });
  await expect(lamp).toBeChecked();
  await page.getByRole('tab', { name: '设备组' }).click();
  await page.getByRole('switch', { name: '餐厅筒灯组' }).click();
  // Without exact, the name would match the tab 设备组 as well.
  await page.getByRole('tab', { name: '设备', exact: true }).click();
  await expect(lamp).not.toBeChecked();
});
