/*
 * Works on the floors and rooms of the home page by touch and by forms. The first test measures
 * how the floor view moves under a finger and then compares the number of devices before and after
 * one is added. The second creates one room on two floors at once and changes only one of the
 * copies, using the floor tabs to see the result. Positions are read as pixels from the rendered
 * page.
 */
import { button, drag, expect, test, text, told, touch } from './support';

test('floors follow the finger, and a room shows what is put into it', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '房间' }).click();
  const kitchen = text(page, '厨房');
  const left = async () => (await kitchen.boundingBox())!.x;
  const finger = await touch(kitchen);
  const before = await left();
  await finger.move(-120);
  // The first points of a drag pass before it is recognized.
  expect(before - (await left())).toBeGreaterThan(90);
  // Returns to the starting point before lifting, so the floor must not change. The position is
  // polled, since the view may need a moment to settle.
  await finger.move(120);
  await finger.lift();
  await expect.poll(left).toBe(before);
  // A longer swipe, 230 instead of 120 pixels, is lifted on the way and does turn to the next
  // floor.
  await drag(kitchen, -230);
  await expect(page.getByRole('tab', { name: 'B1' })).toHaveAttribute('aria-selected', 'true');

  const room = text(page, '设备间');
  // Several floors can have such a text in the document. Those inside an element hidden from
  // assistive technology are left out.
  const count = page
    .getByText(/^开启设备: \d\/\d+$/)
    .and(page.locator(':not([aria-hidden=true] *)'))
    .last();
  // Only the total after the slash is checked, so it doesn't matter how many devices are on.
  // Adding one must turn 10 into 11 below.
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

test('a new room is added to each chosen floor, and moves to a named area', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '房间' }).click();
  await button(page, '添加房间').click();
  await button(page, '选择图片').click();
  await text(page, '健身房').click();
  await text(page, '区域选择').click();
  // Without `exact`, 3楼 would also match a name such as 13楼.
  await page.getByRole('checkbox', { name: '3楼', exact: true }).click();
  await page.getByRole('checkbox', { name: '-2楼' }).click();
  await text(page, '确定').click();
  // The floors are listed from the lowest up, although 3 was ticked first.
  await text(page, '-2,3楼').waitFor();
  await text(page, '保存').click();
  await told(page, '添加房间成功');

  await page.getByRole('tab', { name: 'B2' }).click();
  await text(page, '健身房').waitFor();
  await page.getByRole('tab', { name: '3F' }).click();
  await button(page, '设置健身房').click();
  await text(page, '自定义区域').click();
  await page.getByLabel('区域名称').fill('后院');
  await text(page, '保存').click();
  await told(page, '房间已更新');
  // The room was the only thing that kept 3F among the tabs, so the tab goes when the room moves
  // to the named area. The copy in B2 is a room of its own and stays.
  await expect(page.getByRole('tab', { name: '3F' })).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'B2' })).toBeVisible();
});
