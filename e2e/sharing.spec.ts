/*
 * Uses a shared lamp from both sides, the owner's page and a friend's page in the same browser
 * context. What one does must appear on the other without a reload. The share is then paused,
 * resumed, renamed and finally left to run out by moving the cloud's clock.
 */
import { button, expect, test, text, told } from './support';

/**
 * Milliseconds in a day: 24 × 60 × 60 × 1000.
 */
const day = 86_400_000;

test('a friend uses a shared lamp while the share holds', async ({ page, cloud, context }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await text(page, '客厅主灯').click();
  await button(page, '分享').click();
  await text(page, '分享到微信').click();
  // Starts listening before the tap that opens the friend's page, or the event could be missed.
  const opened = context.waitForEvent('page');
  await text(page, '发送，并替好友打开').click();
  const friend = await opened;
  const lamp = friend.getByRole('switch', { name: '客厅主灯' });
  await expect(lamp).toBeChecked();
  await lamp.click();
  await expect(lamp).not.toBeChecked();

  // Requests that carry a `value` are redirected to device 0, and the others go through unchanged.
  // The friend's next command thus fails, while the page can still ask for the lamp's state.
  await friend.route('**/share', (route) => {
    const body = route.request().postDataJSON();
    return route.continue({ postData: JSON.stringify(body.value ? { ...body, device: 0 } : body) });
  });
  const slider = friend.getByRole('slider', { name: '客厅主灯' });
  const level = await slider.inputValue();
  await slider.fill('5');
  await friend.getByText('该设备已被隐藏或移除').waitFor();
  // After the failed command the slider must return to the level read before it.
  await expect(slider).toHaveValue(level);

  await page.bringToFront();
  await button(page, '返回').click();
  // The friend's switching off has reached the owner's page.
  await expect(text(page, '0 %')).toBeVisible();
  await button(page, '分享').click();
  const share = page.getByRole('switch', { name: '微信分享1' });
  await share.click();
  await expect(share).not.toBeChecked();
  await expect(friend.getByText('分享已暂停')).toBeVisible();
  await share.click();
  await expect(lamp).toBeVisible();

  await text(page, '微信分享1').click();
  await page.getByPlaceholder('请输入名称').fill('给保洁阿姨');
  await text(page, '保存').click();
  await text(page, '给保洁阿姨').waitFor();
  cloud.pass({ ms: 7 * day });
  await expect(friend.getByText('分享已结束')).toBeVisible();

  await text(page, '分享到微信').click();
  await text(page, '发送失败').click();
  await told(page, '分享失败');
  // Only the cloud's clock has moved, not the phone's, so the app must go by the cloud's.
  await expect(text(page, '已失效')).toBeVisible();
  await expect(text(page, '2个')).toBeVisible();
});
