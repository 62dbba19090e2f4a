import { button, expect, test, text } from './support';

test('a phone is told what is new, and a tap on it leads to the messages', async ({ page, cloud }) => {
  await page.goto('/');
  await text(page, '回家模式').waitFor();
  await expect.poll(() => cloud.requests({ path: '/jpush/bind' }).length).toBe(1);
  // The energy report of a month comes on the next morning.
  cloud.pass({ ms: 32 * 86_400_000 });
  await text(page, '回家模式').click();
  await button(page, /用电报告/).click();
  await expect(text(page, '消息中心')).toBeVisible();

  const system = button(page, /^系统通知/);
  await expect(system).toContainText('用电');
  const before = (await system.textContent())!;
  cloud.pass({ ms: 31 * 86_400_000 });
  await text(page, '标记为已读').click();
  await expect(system, 'what arrives while they are open').not.toHaveText(before);

  // However often, from whatever lies over them, and on from there.
  for (const turn of [1, 2, 3]) {
    await button(page, '消息设置').click();
    await text(page, '免打扰时段').click();
    await text(page, '请选择免打扰时间段').waitFor();
    await page.evaluate('phone.notify()');
    await expect(text(page, '标记为已读'), `${turn}`).toBeVisible();
  }
  await button(page, '返回').click();
  await expect(text(page, '关于我们')).toBeVisible();
});
