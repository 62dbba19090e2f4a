/*
 * Binds two wireless switches to one lamp, presses them through the demo cloud and watches the
 * lamp on a second phone. One switch turns the lamp on, the other toggles it, so the order of
 * presses decides the lamp's state. The second already serves another lamp, which the app names
 * before it asks for consent.
 */
import { button, expect, test, text, told } from './support';

test('a wireless switch is bound within its window, and one in use once that is agreed to', async ({
  page,
  cloud,
  openAs,
}) => {
  const otherPhone = await openAs('13800138000');
  await otherPhone.getByRole('tab', { name: '设备' }).first().click();
  await text(otherPhone, '玄关射灯').click();
  const lamp = otherPhone.getByRole('switch', { name: '开关' });
  await expect(lamp).not.toBeChecked();

  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await text(page, '玄关射灯').click();
  await button(page, '设置').click();
  await text(page, '开关绑定').click();
  const bind = async (functionName: string, name: string) => {
    await button(page, '添加功能').first().click();
    await text(page, functionName).click();
    await button(page, '确定').click();
    await button(page, '点击开始').click();
    // A button such as 30s counts the binding window down. The switch is pressed only once it
    // shows, because an earlier press wouldn't be taken for binding.
    await button(page, /^\d+s/).waitFor();
    cloud.pressSwitch({ name });
  };
  await bind('打开', '阳台无线开关');
  await text(page, '开关绑定成功').waitFor();
  await button(page, '返回').last().click();
  await text(page, '阳台无线开关').waitFor();

  await bind('切换', '书桌无线开关');
  await page.getByText('书房蓝牙台灯').waitFor();
  await button(page, '确定').click();
  await text(page, '开关绑定成功').waitFor();
  await button(page, '返回').last().click();
  await text(page, '书桌无线开关').waitFor();

  cloud.pressSwitch({ name: '阳台无线开关' });
  await expect(lamp).toBeChecked();
  cloud.pressSwitch({ name: '书桌无线开关' });
  await expect(lamp).not.toBeChecked();

  await text(page, '阳台无线开关').click({ button: 'right' });
  await text(page, '解绑').last().click();
  await button(page, '解绑').click();
  await told(page, '解绑成功');
  await button(page, '返回').last().click();
  await expect(button(page, /^开关绑定/)).toContainText('1个');
  // The lamp is off here. Unbound, the first switch does nothing and the second toggles the lamp
  // on; were the first still bound, it would turn the lamp on and the second would turn it off
  // again.
  cloud.pressSwitch({ name: '阳台无线开关' });
  cloud.pressSwitch({ name: '书桌无线开关' });
  // Only this switch turns the lamp on.
  await expect(lamp).toBeChecked();
});
