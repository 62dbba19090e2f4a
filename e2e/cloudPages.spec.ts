/*
 * Covers two kinds of device screen: a fish tank worked through its own web page, and a door
 * camera with a live picture. The first half switches the tank's light, renames the device and
 * checks that the page lived on; the second half looks at the picture and then withdraws the
 * camera's authorisation.
 */
import { button, expect, search, test, text, webPage } from './support';

test('a device obeys its own page, and a camera shows who is at the door', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await search(page, '客厅鱼缸');
  await text(page, '客厅鱼缸').click();
  const tank = await webPage(page);
  const light = tank.getByRole('switch', { name: '照明' });
  await expect(light).toBeChecked();
  await light.click();
  await expect(light).not.toBeChecked();

  await button(page, '设置').click();
  await page.getByRole('textbox').fill('锦鲤缸');
  await page.keyboard.press('Enter');
  await button(page, '返回').click();
  // The title has changed, but the page wasn't loaded again.
  await expect(page.getByRole('heading', { name: '锦鲤缸' })).toBeVisible();
  // This locator still belongs to the web page that was opened before the renaming.
  await expect(light).not.toBeChecked();

  await page.goto('/');
  await text(page, '摄像头').click();
  await text(page, '玄关摄像头').click();
  const picture = page.getByRole('img', { name: '实时画面' });
  // An image has a natural width of 0 until its data is decoded, so a broken picture, though
  // visible as an element, would fail here.
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
  await page.getByRole('dialog').getByRole('button', { name: '返回' }).click();
  await button(page, '授权').click();
  await (await webPage(page)).getByRole('button', { name: '取消授权' }).click();
  await text(page, '暂无监控设备').waitFor();
});
