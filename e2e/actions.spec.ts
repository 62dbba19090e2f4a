/*
 * Turns a room's current state into a scene, gives the scene's lamp a custom colour with a
 * five-second delay, and then runs the scene. The colour's text is read from the picker's web page
 * and carried through the test: it must appear in the edited action, be absent from the lamp's
 * panel at first, and show there once the cloud's clock has moved.
 */
import { button, expect, test, text, told, webPage } from './support';

test('the state of a room becomes a scene, whose lamp gets a chosen colour after a delay', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '房间' }).click();
  await text(page, '影音室').click();
  await button(page, '添加').last().click();
  await text(page, '当前状态生成场景').click();
  await button(page, '选择图标').click();
  await button(page, '影院').click();

  await text(page, '影音室彩光灯').click();
  await text(page, '颜色').click();
  await text(page, '延迟5秒').click();
  await text(page, '自定义').click();
  await page.getByRole('dialog').getByText('确定').click();
  const colours = await webPage(page);
  await colours.getByRole('slider', { name: '颜色' }).press('ArrowLeft');
  // Read before the picker is confirmed, as both later checks need this text. The action is
  // expected to show it in lower case, the lamp's panel exactly as read here.
  const colour = (await colours.getByRole('status').textContent())!;
  await colours.getByText('确定').click();
  await expect(text(page, colour.toLowerCase())).toBeVisible();
  await text(page, '确定').click();
  await text(page, '保存').click();

  await text(page, '影院').click();
  await told(page, '影院 执行成功');
  await text(page, '设备').click();
  await text(page, '影音室彩光灯').click();
  // Proves that the panel is drawn. On a blank panel the count of zero below would hold without
  // saying anything about the delay.
  await expect(text(page, '亮度')).toBeVisible();
  await expect(text(page, colour)).toHaveCount(0);
  // Matches the delay of five seconds chosen above.
  cloud.pass({ ms: 5000 });
  await expect(text(page, colour)).toBeVisible();
});
