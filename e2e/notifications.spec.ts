import { button, expect, test, text } from './support';

test('a tap on a notification leads to the messages', async ({ page, cloud }) => {
  await page.goto('/');
  await text(page, '回家模式').waitFor();
  await expect.poll(() => cloud.requests({ path: '/jpush/bind' }).length).toBe(1);
  // After a month there is a new energy report, or two.
  cloud.pass({ ms: 32 * 86_400_000 });
  await text(page, '回家模式').click();
  await button(page, /用电报告/)
    .first()
    .click();
  await expect(text(page, '消息中心')).toBeVisible();

  const system = button(page, /^系统通知/);
  await expect(system).toContainText('用电');
  const before = (await system.textContent())!;
  cloud.pass({ ms: 31 * 86_400_000 });
  await text(page, '标记为已读').click();
  await expect(system, 'what arrives while they are open').not.toHaveText(before);

  // A notification opens the messages every time, whatever covers them, and they can still be left as usual.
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

test('notifications, shortcuts and the wake word open over everything else', async ({ page, cloud }) => {
  await page.goto('/?phone=ios');
  await text(page, '回家模式').waitFor();
  for (const [event, opened] of [
    ['notify()', '标记为已读'],
    [`emit('kRNShortCutsNotification', { type: 'scene' })`, '全部场景'],
    [`emit('kEnterVoiceSetting')`, '语音唤醒功能'],
  ]) {
    // The back button closes neither the voice page nor its question, but what comes from outside must.
    await button(page, '语音控制').click();
    await text(page, '权限说明').waitFor();
    await page.evaluate(`phone.${event}`);
    await text(page, opened).click({ trial: true });
    await expect(text(page, '权限说明')).toBeHidden();
    await page.goBack();
  }

  // A message of the house must be answered, wherever a shortcut leads meanwhile, and it closes the question, too.
  for (const meanwhile of ['', `phone.emit('kEnterVoiceSetting')`]) {
    await button(page, '语音控制').click();
    await text(page, '权限说明').waitFor();
    cloud.push({ message: { type: 'change_house' } });
    await text(page, '系统通知').waitFor();
    await page.evaluate(meanwhile);
    await text(page, '确定').last().click();
    await text(page, '回家模式').click({ trial: true });
  }
});
