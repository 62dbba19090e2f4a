import { button, expect, test, text, told } from './support';

test('a lock whose upload failed is found again after signing out, and comes into the house', async ({
  page,
  cloud,
}) => {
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
  await text(page, '入户门锁').tap();
  await expect(text(page, '设备绑定成功！')).toBeVisible();
  const sent = cloud.requests({ path: '/wifi/lock/initialize' }).map(({ body }) => body.lockData);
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
