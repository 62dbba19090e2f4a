/*
 * Sets up keys of wall panels in the app, then checks the effect on a lamp, on the panel's lights
 * and in the cloud. The first test presses a key through the demo cloud, as if at the wall, while
 * a second phone keeps the lamp's panel open. So the lamp can be watched without leaving the
 * screen where its key is bound and unbound.
 */
import type { Page } from '@playwright/test';
import { button, drag, expect, test, text, told } from './support';

async function openPanel(page: Page, panel: string) {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  for (const name of ['设备管理', '有线面板网关', panel]) await text(page, name).click();
}

test('a key on the wall is bound to a lamp, lights it, and does nothing more once it is unbound', async ({
  page,
  cloud,
  openAs,
}) => {
  const otherPhone = await openAs('13800138000');
  await otherPhone.getByRole('tab', { name: '设备' }).first().click();
  await text(otherPhone, '玄关射灯').click();
  const lamp = otherPhone.getByRole('switch', { name: '开关' });
  await openPanel(page, '书房开关面板');

  await text(page, '长按').click();
  await page.getByPlaceholder('请输入关键字').fill('射灯');
  await page.keyboard.press('Enter');
  await page.getByRole('radio', { name: '玄关射灯' }).click();
  // The refusal meets one request only: the second tap on 确定 succeeds, and the lamp needn't be
  // chosen again.
  cloud.alter({ path: '/panel/button/bind', refuse: '网关忙' });
  await button(page, '确定').click();
  await told(page, '网关忙');
  await expect(page.getByRole('radio', { name: '玄关射灯' })).toBeChecked();
  await button(page, '确定').click();
  await text(page, '设备: 玄关射灯').waitFor();

  // A press of 0 sets off what was bound under 长按 above.
  const pressKey = (press: 0 | 3) => cloud.pressKey({ panel: '书房开关面板', key: '台灯', press });
  // Three presses aren't set up for this key.
  pressKey(3);
  await expect(lamp).not.toBeChecked();
  pressKey(0);
  await expect(lamp).toBeChecked();

  // Dragging the entry 150 points to the left uncovers its 解绑 button.
  await drag(text(page, '设备: 玄关射灯'), -150);
  await button(page, '解绑').click();
  await button(page, '确定').click();
  await told(page, '解绑成功');
  pressKey(0);
  await expect(text(page, '设备: 玄关射灯')).toHaveCount(0);
  await expect(lamp).toBeChecked();
});

test('a key gets an action for a double press, and its lights get their colours', async ({ page, cloud }) => {
  const panel = '书房开关面板';
  await openPanel(page, panel);
  await button(page, '面板配置').click();
  await text(page, '按键配置').click();
  await page.getByRole('group', { name: '备用按键交互' }).getByRole('checkbox', { name: '双击' }).click();
  await button(page, '保存').click();
  await told(page, '保存成功');

  await text(page, '指示灯配置').click();
  await text(page, '灯关').click();
  const red = page.getByRole('slider', { name: 'R' });
  await drag(red, -60);
  // Waits for the cloud to leave the old colour. Read too early, `colour` would still be
  // 255,174,43.
  await expect.poll(() => cloud.panelLights({ panel }).colours[1]).not.toBe('255,174,43');
  const colour = cloud.panelLights({ panel }).colours[1];
  // Where the drag ends on the scale isn't known beforehand, so red is read from the slider. Green
  // and blue weren't touched and must stay 174 and 43.
  expect(colour).toBe(`${await red.getAttribute('aria-valuenow')},174,43`);
  await button(page, '批量同步').click();
  await expect.poll(() => cloud.panelLights({ panel: '影音室灯光面板' }).colours[1]).toBe(colour);
  // The key can be tried on this page, too.
  const key = page.getByRole('switch', { name: '台灯' });
  // Read first, so that the check holds whether the key was on or off.
  const before = await key.getAttribute('aria-checked');
  await key.click();
  await expect(key).not.toHaveAttribute('aria-checked', before!);
  await button(page, '完成设置').click();
  await told(page, '设置完成');
  // Counted over the whole test: dragging the colour, copying it to other panels and trying the
  // key don't add saves of their own beyond these two.
  expect(cloud.requests({ path: '/panel/config/save' })).toHaveLength(2);

  await button(page, '返回').click();
  await expect(button(page, '备用')).toHaveAttribute('aria-expanded', 'true');
  await expect(text(page, '双击')).toHaveCount(3);
});
