/*
 * Works through a gateway's settings from the device list: first the pages of the gateway itself,
 * then the form for where it stands. Titles and the back button are found in the surrounding page,
 * while the settings are found inside what `webPage` returns.
 */
import { button, expect, test, text, told, webPage } from './support';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '设备管理').click();
});

test("a gateway's own pages lead back one by one, and from the first out of them", async ({ page }) => {
  await text(page, '花园蓝牙网关').click();
  const site = await webPage(page);
  await site.getByText('按键音').click();
  await site.getByRole('radio', { name: '关闭' }).click();
  await expect(site.getByRole('radio', { name: '关闭' })).toBeChecked();
  await expect(text(page, '按键音')).toBeVisible();
  await button(page, '返回').last().click();
  await expect(site.getByRole('link', { name: '按键音 关闭' })).toBeVisible();

  // The phone's back button, which works wherever the focus is.
  const goBack = () => page.locator('body').dispatchEvent('keydown', { key: 'Escape' });
  // Two levels are opened, so three steps back pass through the titles in turn and end at the
  // device list.
  await site.getByText('关于本机').click();
  await site.getByText('开源许可').click();
  await expect(text(page, '开源许可')).toBeVisible();
  await goBack();
  await expect(text(page, '关于本机')).toBeVisible();
  await goBack();
  await expect(text(page, '网关配置')).toBeVisible();
  await goBack();
  await expect(text(page, '花园蓝牙网关')).toBeVisible();
});

test('a gateway’s place is saved with a photo, for whoever repairs it', async ({ page }) => {
  await text(page, '多功能继电器网关').click();
  await button(page, '设置').click();
  await text(page, '位置').click();
  const photo = button(page, '上传或拍照').last();
  await photo.click();
  await text(page, '拍一张').click();
  await text(page, '同意').click();
  await text(page, '完成').click();
  // Without a description the form asks for one. The photo isn't taken again, so it must outlast
  // this attempt.
  await text(page, '保存').click();
  await told(page, '请输入位置信息');
  await page.getByLabel('位置描述').fill('弱电箱第二层');
  await text(page, '保存').click();
  await told(page, '信息已提交');

  await text(page, '位置').click();
  await expect(page.getByLabel('位置描述')).toHaveValue('弱电箱第二层');
  // A local preview wouldn't match this path, so the photo must have come from the upload.
  await expect(photo.locator('img')).toHaveAttribute('src', /\/uploads\/.+\.jpeg$/);
});
