import { button, expect, test, text } from './support';

test('every press on a remote is a command of its own, and what it controls obeys', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await button(page, '全部设备').click();
  await button(page, '搜索').click();
  await page.getByPlaceholder('请输入关键字').fill('书房空调');
  await page.keyboard.press('Enter');
  await text(page, '26℃').waitFor();

  await text(page, '书房空调遥控').click();
  cloud.alter({ path: '/device/remoteControl', delay: 20_000, times: 3 });
  const warmer = button(page, '温度加');
  for (let press = 0; press < 3; press++) await warmer.click();
  await expect.poll(() => cloud.requests({ path: '/device/remoteControl' })).toHaveLength(3);
  await button(page, '返回').click();
  await expect(text(page, '29℃')).toBeVisible();
});
