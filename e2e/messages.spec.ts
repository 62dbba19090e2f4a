/*
 * Follows messages and log entries from the cloud to their marks, lists and dates on screen. Time
 * is moved by hand, in the cloud and where needed in the page, so reports fall due and days change
 * at once. Refusals are set up before the gesture that triggers the request.
 */
import { button, expect, test, text, turnTheAppTo } from './support';

test('messages are read, deleted and no longer marked as unread', async ({ page, cloud }) => {
  // After a month there is a new energy report.
  cloud.pass({ ms: 32 * 86_400_000 });
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  const unread = page.getByLabel('未读');
  await expect(unread).toBeVisible();
  // The hint to turn notices on shows only while the phone forbids them, so this must come before
  // the messages are opened.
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
  // The first page loaded, the second was refused once and not asked for again by itself, and the
  // other tab started anew at page one.
  expect(cloud.requests({ path }).map(({ body }) => body.page)).toEqual([1, 2, 1]);
});

test('a message of today is one of yesterday when the phone wakes on the next day', async ({
  page,
  cloud,
}) => {
  // Noon in the house is 04:00 UTC, a sixth of a day after midnight. A run at 03:00 UTC gets 04:00
  // of the same day, one at 10:00 UTC that of the next, so the time below is never in the past.
  const day = 86_400_000;
  // Noon in the house, where it's eight hours later than by UTC.
  const noon = Math.ceil(Date.now() / day - 1 / 6) * day + day / 6;
  cloud.pass({ until: '12:00' });
  cloud.letOut({ what: 'water', room: '厨房' });
  // The clock has to be in place before the page loads, so that the app never sees the real time.
  await page.clock.install({ time: noon });
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await button(page, /^消息/).click();
  const alarm = button(page, /^厨房水浸报警器/);
  await expect(alarm).toContainText('12:00');
  await expect(alarm).not.toContainText('昨天');
  // The day passes on both clocks while the app is hidden; only waking it may turn the time into
  // 昨天.
  await turnTheAppTo(page, 'hidden');
  await page.clock.fastForward(day);
  cloud.pass({ ms: day });
  await turnTheAppTo(page, 'visible');
  await expect(alarm).toContainText('昨天 12:00');
});
