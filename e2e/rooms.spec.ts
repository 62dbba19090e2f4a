import { button, drag, expect, test, text, told, touch } from './support';

test('floors follow the finger, and a room shows what is put into it', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '房间' }).click();
  const kitchen = text(page, '厨房');
  const left = async () => (await kitchen.boundingBox())!.x;
  const finger = await touch(kitchen);
  const before = await left();
  await finger.move(-120);
  // Some points pass before a drag is known for one.
  expect(before - (await left())).toBeGreaterThan(90);
  await finger.move(120);
  await finger.lift();
  await expect.poll(left).toBe(before);
  await drag(kitchen, -230);
  await expect(page.getByRole('tab', { name: 'B1' })).toHaveAttribute('aria-selected', 'true');

  const room = text(page, '设备间');
  const count = page
    .getByText(/^开启设备: \d\/\d+$/)
    .and(page.locator(':not([aria-hidden=true] *)'))
    .last();
  await expect(count).toHaveText(/\/10$/);
  await room.click();
  await button(page, '添加').click();
  await text(page, '添加设备').click();
  await page.getByPlaceholder('请输入关键字').fill('主灯');
  await page.keyboard.press('Enter');
  await page.getByRole('checkbox', { name: '客厅主灯' }).click();
  await button(page, '确定').click();
  await told(page, '添加成功');
  await page.getByRole('tab', { name: '设备' }).last().click();
  await expect(text(page, '客厅主灯')).toBeVisible();
  await button(page, '返回').last().click();
  await expect(count).toHaveText(/\/11$/);
});
