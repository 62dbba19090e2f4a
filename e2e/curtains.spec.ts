import { expect, test } from './support';

test('a blind comes down, stops where it is told to, and follows the finger', async ({ page, cloud }) => {
  const commands = () => cloud.requests({ path: '/device/controlCommon' }).map(({ body }) => body);
  const blind = page.getByRole('slider', { name: '拉动帘子' });
  const closed = async () => Number(await blind.getAttribute('aria-valuenow'));

  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await page.getByLabel('全部设备').click();
  await page.getByLabel('搜索').filter({ visible: true }).click();
  await page.getByRole('textbox').filter({ visible: true }).fill('卷帘');
  await page.keyboard.press('Enter');
  await page.getByText('餐厅卷帘').click();
  await expect.poll(closed).toBe(30);

  await page.getByRole('button', { name: '关闭' }).click();
  await expect.poll(closed).toBeGreaterThan(40);
  await page.getByRole('button', { name: '暂停' }).click();
  await page.waitForTimeout(300);
  const stopped = await closed();
  await page.waitForTimeout(900);
  expect(await closed()).toBe(stopped);
  expect(stopped).toBeLessThan(100);

  const before = commands().length;
  const { x, y, width, height } = (await blind.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + height / 2 - 60);
  const held = await closed();
  expect(held).toBeLessThan(stopped - 15);
  expect(commands()).toHaveLength(before);
  await page.mouse.up();
  await expect.poll(() => commands().slice(before)).toMatchObject([{ unwind: held }]);
  expect(await closed()).toBe(held);
});
