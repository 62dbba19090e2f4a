/*
 * Follows one door code from a refused save through a successful one, an opening of the lock and a
 * deletion, after which it opens nothing. Screen and cloud are checked in turn: the cloud tries
 * the lock, and the app has to show the result.
 */
import { button, expect, test, text, told } from './support';

test('somebody gets a code for the door, comes in with it, and loses it again', async ({ page, cloud }) => {
  const [door, code] = ['入户智能门锁', '246810'];
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await button(page, '全部设备').click();
  await text(page, door).click();
  const mode = (name: string) => page.getByRole('radio', { name, exact: true });
  await expect(mode('关锁')).toBeChecked();

  await button(page, '密码管理（2个）').click();
  await button(page, '新增').click();
  await page.getByPlaceholder('请输入密码').fill(code);
  await page.getByPlaceholder('请确认密码').fill(code);
  await page.getByPlaceholder('请输入名称').fill('快递');
  // The refusal meets the first save, and the second follows without refilling, so the form must
  // keep what was typed.
  cloud.alter({ path: '/device/changeDoorPwd', refuse: '设备忙' });
  await button(page, '保存').click();
  await told(page, '设备忙');
  await button(page, '保存').click();
  await text(page, '快递').waitFor();
  await button(page, '关闭').click();
  expect(cloud.tryLock({ lock: door, code })).toBe(true);
  await expect(mode('开锁')).toBeChecked();
  await mode('关锁').click();
  await expect(mode('关锁')).toBeChecked();

  await button(page, '密码管理（3个）').click();
  await button(page, '删除 快递').click();
  await button(page, '确定').click();
  await expect(text(page, '快递')).toHaveCount(0);
  expect(cloud.tryLock({ lock: door, code })).toBe(false);
});
