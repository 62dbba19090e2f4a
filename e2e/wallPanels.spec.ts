import { button, drag, expect, test, text, told } from './support';

test('a key on the wall is bound to a lamp, lights it, and does nothing more once it is unbound', async ({
  page,
  cloud,
  openAs,
}) => {
  const otherPhone = await openAs('13800138000');
  await otherPhone.getByRole('tab', { name: '设备' }).first().click();
  await text(otherPhone, '玄关射灯').click();
  const lamp = otherPhone.getByRole('switch', { name: '开关' });
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '设备管理').click();
  await text(page, '有线面板网关').click();
  await text(page, '书房开关面板').click();

  await text(page, '长按').click();
  await page.getByPlaceholder('请输入关键字').fill('射灯');
  await page.keyboard.press('Enter');
  await page.getByRole('radio', { name: '玄关射灯' }).click();
  cloud.alter({ path: '/panel/button/bind', refuse: '网关忙' });
  await button(page, '确定').click();
  await told(page, '网关忙');
  await expect(page.getByRole('radio', { name: '玄关射灯' })).toBeChecked();
  await button(page, '确定').click();
  await text(page, '设备: 玄关射灯').waitFor();

  const pressKey = (press: 0 | 3) => cloud.pressKey({ panel: '书房开关面板', key: '台灯', press });
  // Nobody has set that up.
  pressKey(3);
  await expect(lamp).not.toBeChecked();
  pressKey(0);
  await expect(lamp).toBeChecked();

  await drag(text(page, '设备: 玄关射灯'), -150);
  await button(page, '解绑').click();
  await button(page, '确定').click();
  await told(page, '解绑成功');
  pressKey(0);
  await expect(text(page, '设备: 玄关射灯')).toHaveCount(0);
  await expect(lamp).toBeChecked();
});
