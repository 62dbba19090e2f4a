/*
 * Takes two door locks through their life in the app: one is set up against a refusing cloud, the
 * other is opened, given a code and a finger, and deleted. The steps depend on each other, since
 * what a page shows is afterwards compared with the requests the cloud received, or tried on the
 * simulated lock itself. Each way of opening is therefore checked from both ends, the screen and
 * the door.
 */
import { button, drag, expect, test, text, told } from './support';

test('a lock whose upload failed is found again after signing out, and comes into the house', async ({
  page,
  cloud,
}) => {
  // Runs twice, before and after signing out, and must start where the tab 我的 can be tapped. It
  // ends at the list of locks found nearby.
  const search = async () => {
    await page.getByRole('tab', { name: '我的' }).tap();
    await text(page, '设备管理').tap();
    await button(page, '添加').tap();
    await text(page, 'WIFI配网').tap();
    await page.getByRole('tab', { name: '门锁' }).tap();
    await button(page, 'Wi-Fi智能门锁').tap();
    await text(page, '已确认上述操作').tap();
    await text(page, '下一步').tap();
  };
  await page.goto('/');
  await search();
  await text(page, 'S5_240412').tap();
  await page.getByPlaceholder('最多不超过8个字').fill('入户门锁');
  // The refusal holds for one request only, so the second attempt further down gets through
  // without being allowed again.
  cloud.alter({ path: '/wifi/lock/initialize', refuse: '服务器维护中' });
  await text(page, '确定').tap();
  await told(page, '服务器维护中');
  await expect(text(page, '设备绑定失败！')).toBeVisible();
  await button(page, '返回').tap();

  await expect(page.getByRole('heading', { name: '设备管理' })).toBeVisible();
  await button(page, '返回').tap();
  await page.getByLabel('设置', { exact: true }).tap();
  await text(page, '退出当前账号').tap();
  await page.getByPlaceholder('请输入11位手机号').fill('13800138000');
  await page.getByPlaceholder('请输入6至16位密码').fill('home1234');
  await text(page, '登录').tap();

  await search();
  // The lock is now listed by the name typed before the upload failed, no longer as S5_240412, and
  // no name is asked for again.
  await text(page, '入户门锁').tap();
  await expect(text(page, '设备绑定成功！')).toBeVisible();
  const sent = cloud.requests({ path: '/wifi/lock/initialize' }).map(({ body }) => body.lockData);
  // Comparing with the first entry twice checks two things: exactly two uploads were sent, and the
  // second carried the same lock data as the first.
  expect(sent).toEqual([sent[0], sent[0]]);
  await text(page, '配置WiFi').tap();
  await expect(page.getByLabel('WiFi名称')).toHaveValue('YunQi-Home_2.4G');
  await page.getByLabel('WiFi密码').fill('home1234');
  await text(page, '下一步').tap();
  await told(page, '操作成功');

  await button(page, '返回').tap();
  await page.getByRole('tab', { name: '收藏' }).tap();
  await page.getByRole('tab', { name: '设备' }).tap();
  await button(page, '全部设备').tap();
  await button(page, '搜索').tap();
  await page.getByPlaceholder('请输入关键字').fill('入户门锁');
  await page.keyboard.press('Enter');
  await expect(text(page, '入户门锁')).toBeVisible();
});

test('a lock opens from the app, and to registered codes and fingers', async ({ page, cloud }) => {
  const lock = '阳台门锁';
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().tap();
  await button(page, '全部设备').tap();
  await button(page, '搜索').tap();
  await page.getByPlaceholder('请输入关键字').fill(lock);
  await page.keyboard.press('Enter');
  await text(page, lock).tap();

  const slider = page.getByRole('slider', { name: '门锁' });
  const door = (state: string) => expect(page.getByRole('img', { name: state })).toBeVisible();
  await door('门已关闭');
  // This drag stops short of the opening point, so the door must stay closed; the longer one of
  // 130 opens it.
  await drag(slider, 60);
  await door('门已关闭');
  await drag(slider, 130);
  await told(page, '开锁成功');
  await door('门已打开');
  cloud.pass({ ms: 5000 });
  await door('门已关闭');
  // A single request shows that the short drag sent nothing.
  expect(cloud.requests({ path: '/wifi/lock/unLock' })).toHaveLength(1);

  await text(page, '密码').tap();
  await button(page, '添加密码').tap();
  await page.getByRole('switch', { name: '是否为临时密码' }).tap();
  await page.getByPlaceholder('请输入密码名称').fill('保洁');
  for (const [row, day] of [
    ['开始时间', 0],
    ['结束时间', 1],
  ] as const) {
    // The picker lists days as month and day, and getMonth counts from zero. On 31 January the
    // rows get 1月31日 for the start and 2月1日 for the end.
    const date = new Date(Date.now() + day * 86_400_000);
    await text(page, row).tap();
    await text(page, `${date.getMonth() + 1}月${date.getDate()}日`).tap();
    await text(page, '确定').tap();
  }
  await button(page, '添加密码').tap();
  await expect(text(page, '您的密码是')).toBeVisible();
  // The eight digits are made while the test runs, so they are read from the label to be tried on
  // the lock later.
  const code = await page.getByLabel(/^\d{8}$/).getAttribute('aria-label');
  await button(page, '复制').tap();
  await told(page, '已复制');
  await text(page, '好的').tap();
  await expect(text(page, '保洁')).toBeVisible();
  expect(cloud.tryLock({ lock, code: code! })).toBe(true);
  await button(page, '返回').tap();
  // The code opened the door at the lock, not in the app, and the panel must show that too.
  await door('门已打开');

  /** Opens the page only after the lock's key has loaded, without which the app can't talk to the lock. */
  const openWithKey = async (name: string) => {
    // Waiting starts before the tap, because an answer that came in between would be missed.
    const answer = page.waitForResponse(/keyGet/);
    await text(page, name).tap();
    await (await answer).finished();
  };
  await openWithKey('指纹');
  await button(page, '添加').tap();
  await page.getByPlaceholder('请输入最多10个字符').fill('女儿');
  await text(page, '确认').tap();
  await button(page, '添加指纹').tap();
  await expect(text(page, '请再次按压手指')).toBeVisible();
  await expect(text(page, '添加成功')).toBeVisible({ timeout: 10_000 });
  await text(page, '确定').tap();
  // The number under which the finger was registered is known only from the request; it must open
  // the lock now and fail after the deletion.
  const finger = cloud.requests({ path: '/wifi/lock/fingerprint/add' })[0].body.fingerprintNumber as number;
  expect(cloud.tryLock({ lock, finger })).toBe(true);
  await text(page, '女儿').tap();
  await text(page, '删除指纹').tap();
  await told(page, '操作成功');
  await expect(text(page, '女儿')).toBeHidden();
  expect(cloud.tryLock({ lock, finger })).toBe(false);
  await button(page, '返回').tap();

  await openWithKey('门锁配置');
  // Three seconds keep the deletion under way while the test goes back to the panel.
  cloud.alter({ path: '/wifi/lock/delete', delay: 3000 });
  await text(page, '删除门锁').tap();
  await text(page, '好的').tap();
  // The lock's panel closes also for somebody who goes back to it meanwhile.
  await button(page, '返回').last().tap();
  await expect(page.getByPlaceholder('请输入关键字')).toBeVisible();
  await expect(text(page, lock)).toBeHidden();
});
