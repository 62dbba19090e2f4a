import { commands, expect, test, touch } from './support';

test('a blind comes down, stops where it is told to, and follows the finger', async ({ page, cloud }) => {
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
  await expect.poll(() => commands(cloud)).toHaveLength(2);
  cloud.pass({ ms: 10_000 });

  const finger = await touch(blind);
  const stopped = await closed();
  expect(stopped).toBeLessThan(100);
  await finger.move(0, -60);
  await expect.poll(closed).toBeLessThan(stopped - 15);
  expect(commands(cloud)).toHaveLength(2);
  await finger.lift();
  await expect.poll(() => commands(cloud)).toHaveLength(3);
  expect(commands(cloud)[2]).toEqual({ unwind: await closed() });
});
