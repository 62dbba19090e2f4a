import { button, expect, test, text } from './support';

test('messages are read, deleted and no longer marked as unread', async ({ page, cloud }) => {
  // After a month there is a new energy report.
  cloud.pass({ ms: 32 * 86_400_000 });
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  const unread = page.getByLabel('未读');
  await expect(unread).toBeVisible();
  await page.evaluate('phone.allowNotices(false)');
  await button(page, /^消息/).click();
  await text(page, '立即开启').click();
  await text(page, '允许通知').click();
  await expect(text(page, '立即开启')).toHaveCount(0);

  const device = button(page, /^入户智能门锁/);
  await expect(device.locator(unread)).toHaveCount(1);
  await device.click();
  await text(page, '编辑').click();
  const messages = page.getByRole('checkbox', { name: '已开锁', exact: true });
  await messages.first().click();
  await expect(messages.first()).toBeChecked();
  await text(page, '删除').click();
  await expect(text(page, '编辑')).toBeVisible();
  await button(page, '返回').click();
  await expect(device.locator(unread)).toHaveCount(0);

  await text(page, '标记为已读').click();
  await text(page, '系统通知').click();
  await text(page, '编辑').waitFor();
  await button(page, '返回').click();
  // The unread mark is gone here, and on the account's page behind this one.
  await expect(unread).toHaveCount(0);
});

test('a page of the log that failed to load waits for a tap', async ({ page, cloud }) => {
  await page.goto('/');
  await page.getByLabel('日志').click();
  const entries = page.getByRole('button', { name: /执行场景/ });
  await entries.first().waitFor();
  const path = '/logs/list';
  cloud.alter({ path, refuse: '请稍后重试', times: Infinity });
  await entries.last().scrollIntoViewIfNeeded();
  await text(page, '加载失败，点击重试').waitFor();
  await text(page, '设备').click();
  await button(page, '请稍后重试').waitFor();
  expect(cloud.requests({ path }).map(({ body }) => body.page)).toEqual([1, 2, 1]);
});
