/*
 * Changes the photo and name of an account and follows both back to the Mine tab. The photo is
 * taken three times: uploaded, abandoned in the cropping dialog, and refused by the cloud.
 */
import { drag, expect, test, text, told } from './support';

test('a new photo and name show in the Mine tab; refused ones don’t', async ({ page, cloud }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).tap();
  const person = page.getByLabel('账号管理', { exact: true });
  await person.tap();
  await page.getByLabel('个人头像').tap();
  await text(page, '拍一张').tap();
  await text(page, '同意').tap();
  await drag(page.getByRole('slider', { name: '缩放照片' }), 0, 80);
  await text(page, '完成').tap();
  await told(page, '用户头像已更新');

  await page.getByLabel('个人头像').tap();
  await text(page, '拍一张').tap();
  const crop = page.getByRole('dialog', { name: '裁剪照片' });
  await crop.waitFor();
  // The browser's way back has to close the dialog alone, since the next step taps the photo on
  // the same page.
  await page.goBack();
  await expect(crop).toHaveCount(0);

  cloud.alter({ path: '/account/updatePhoto', refuse: '图片违规' });
  await page.getByLabel('个人头像').tap();
  // The chooser opens with the tap, so it is awaited beforehand.
  const album = page.waitForEvent('filechooser');
  await text(page, '从相册中选择').tap();
  await (await album).setFiles('assets/icon.png');
  await text(page, '完成').tap();
  await told(page, '图片违规');
  const uploaded = /\/uploads\/.+\.jpeg$/;
  // The picture is still an uploaded one, not the local file that was refused.
  await expect(page.getByLabel('个人头像').locator('img')).toHaveAttribute('src', uploaded);

  await text(page, '用户名').tap();
  await page.getByLabel('修改名称').fill('林山岚');
  await text(page, '保存').tap();
  await expect(text(page, '林山岚')).toBeVisible();
  await page.getByLabel('返回').last().tap();
  await expect(person.locator('img')).toHaveAttribute('src', uploaded);
  await expect(text(page, '林山岚')).toBeVisible();
});
