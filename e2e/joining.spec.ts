import { expect, test, text, told, touch } from './support';

test('a plan of the wiring is uploaded, looked at closely and deleted', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).tap();
  await text(page, '房屋布线').tap();
  await expect(text(page, '您还未上传房屋布线图')).toBeVisible();
  await page.getByText('+上传图片').tap();
  await text(page, '拍一张').tap();
  await text(page, '同意').tap();
  await told(page, '添加成功');

  // Who has agreed is not asked again.
  await page.getByText('+继续上传图片').tap();
  const album = page.waitForEvent('filechooser');
  await text(page, '从相册中选择').tap();
  await (await album).setFiles('assets/icon.png');
  await told(page, '添加成功');

  await page.getByLabel('布线图2').tap();
  const viewer = page.getByRole('dialog', { name: '查看图片' });
  const finger = await touch(viewer.getByRole('slider'));
  await finger.move(130);
  await finger.lift();
  await expect(viewer.getByText('1/2')).toBeVisible();
  await viewer.tap();
  await expect(viewer).toBeHidden();

  const swipe = await touch(page.getByLabel('布线图1'));
  await swipe.move(-100);
  await swipe.lift();
  await text(page, '删除').tap();
  await told(page, '删除成功');
  await expect(page.getByLabel(/布线图\d/)).toHaveCount(1);
});
