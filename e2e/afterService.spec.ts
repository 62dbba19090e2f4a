/*
 * Files an after-sales order about a device with two photos, then opens it from the list and
 * checks its device, words and pictures. On the way the upload is refused once, and the second
 * attempt is a double click. The cloud's record of requests shows that the failure filed nothing
 * and the double click filed one order.
 */
import { button, expect, test, text, told } from './support';

test('an order about a device, with two photos, is filed once and found again with all of it', async ({
  page,
  cloud,
}) => {
  const device = '负一层影音室天花板氛围灯带';
  const words = '灯带打开后大约十分钟会自己闪一下。';
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).tap();
  await text(page, '售后服务').tap();
  await text(page, '问题反馈').tap();
  await button(page, '新建反馈').tap();

  await text(page, '问题类型').tap();
  await text(page, '设备问题').tap();
  await text(page, '相关设备').tap();
  await text(page, device).tap();
  await text(page, '确定').tap();
  await page.getByLabel('问题描述').fill(words);
  // The wait starts before the taps that open the chooser, because an event that fires before
  // anyone waits is lost. It is awaited after the consent.
  const album = page.waitForEvent('filechooser');
  await text(page, '上传图片').tap();
  await text(page, '同意').tap();
  await (await album).setFiles(['assets/icon.png', 'docs/app.png']);
  await expect(button(page, /^图片/)).toHaveCount(2);

  cloud.alter({ path: '/minio/upload/batch', refuse: '存储已满' });
  await text(page, '提交').tap();
  await told(page, '图片上传失败');
  // A failed upload must stop the order too, or it would be filed without its photos.
  expect(cloud.requests({ path: '/after/feedback/apply' })).toEqual([]);
  // Two quick clicks stand for an impatient user. The count at the end of the test must still be
  // one.
  await text(page, '提交').dblclick();
  await told(page, '提交成功');

  await text(page, words).tap();
  await expect(text(page, device)).toBeVisible();
  await expect(text(page, words)).toBeVisible();
  await button(page, '图片2').tap();
  await expect(text(page, '2/2')).toBeVisible();
  const shown = page.getByRole('dialog', { name: '查看图片' }).locator('img');
  await expect(shown).toHaveCount(2);
  // The chosen files were PNGs, so a .jpeg address under /uploads/ shows that these are the
  // uploaded pictures and not the local files.
  await expect(shown.last()).toHaveAttribute('src', /\/uploads\/.+\.jpeg$/);
  expect(cloud.requests({ path: '/after/feedback/apply' })).toHaveLength(1);
});
