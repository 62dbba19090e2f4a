/*
 * Removes, adds and uses gateways from the device list. After a removal or an addition the tests
 * go on to a scene or the device search, because the change has to reach those screens too. The
 * last test compares a gateway's list with the cloud's answers and with a device's own panel.
 */
import { button, drag, expect, test, text, told } from './support';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '设备管理').click();
});

test('a gateway that scenes use is removed once its owner has seen the affected devices', async ({
  page,
}) => {
  await text(page, '多功能继电器网关').click();
  await button(page, '设置').last().click();
  await text(page, '解除绑定').click();
  await button(page, '解绑').last().click();
  await text(page, '玄关射灯').waitFor();
  // The affected devices must be listed before the box is ticked; the same button then carries out
  // the removal.
  await text(page, '已确认上述操作').click();
  await button(page, '解绑').last().click();
  await told(page, '网关解绑成功');

  await text(page, '一楼Zigbee网关').waitFor();
  await expect(text(page, '多功能继电器网关')).toHaveCount(0);

  await button(page, '返回').last().click();
  await page.getByRole('tab', { name: '收藏' }).click();
  await button(page, '设置回家模式').click();
  // The scene had five devices before.
  await text(page, '4个').waitFor();
});

test('a new gateway is at once in its box, and its devices in the house', async ({ page }) => {
  await button(page, '添加').last().click();
  await text(page, '发现设备').click();
  await text(page, '庭院蓝牙网关').click();
  await text(page, '添加').click();
  await told(page, '设备添加成功');
  await text(page, '庭院蓝牙网关').waitFor();

  await button(page, '返回').last().click();
  await page.getByRole('tab', { name: '收藏' }).click();
  await page.getByRole('tab', { name: '设备' }).click();
  await button(page, '全部设备').click();
  await button(page, '搜索').last().click();
  await page.getByPlaceholder('请输入关键字').fill('庭院地灯');
  await page.keyboard.press('Enter');
  await text(page, '庭院地灯').waitFor();
});

test('devices can be controlled from their gateway’s list, which shows changes made elsewhere', async ({
  page,
  cloud,
}) => {
  await text(page, '二楼蓝牙网关').click();
  await drag(page.getByRole('slider', { name: '阳台落地纱帘' }), 60);
  await expect(page.getByRole('slider', { name: '阳台落地纱帘' })).not.toHaveAttribute('aria-valuenow', '0');
  // However many steps the drag has, it must end in one request.
  expect(cloud.requests({ path: '/device/update' })).toHaveLength(1);

  const lamp = page.getByRole('switch', { name: '书房蓝牙台灯' });
  // The refused tap must leave the lamp on, or the later check that it goes off would prove
  // nothing.
  cloud.alter({ path: '/device/update', refuse: '设备忙' });
  await lamp.click();
  await told(page, '设备忙');
  await expect(lamp).toBeChecked();

  await text(page, '书房蓝牙台灯').click();
  // Brightness 0 counts as off, so the switch in the list has to follow a change made on the
  // panel.
  await button(page, '亮度 0').click();
  await button(page, '返回').last().click();
  await expect(lamp).not.toBeChecked();
});
