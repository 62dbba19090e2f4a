/*
 * Sets up a music box by its serial number and works a loudspeaker through the panel of its
 * amplifier. What is chosen on one page is looked for on another, so each test shows that the
 * choice outlives the page it was made on.
 */
import { button, expect, search, test, text, told } from './support';

test('a new music box is given some rooms, plays another song, and keeps what it may control', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await button(page, '添加').tap();
  await text(page, '添加设备').tap();
  await text(page, '同意').tap();
  await text(page, '手动添加').tap();
  await page.getByLabel('网关/序列号').fill('24M0526');
  await text(page, '确定').tap();

  await text(page, '授权').tap();
  await text(page, '局部空间').tap();
  await text(page, '1F').tap();
  await text(page, '餐厅').tap();
  await button(page, '授权').tap();
  await text(page, '去查看新设备').tap();
  await expect(text(page, '音乐主机')).toBeVisible();

  await button(page, '播放歌单').tap();
  await page.getByRole('dialog').getByText('灯塔').tap();
  await button(page, '下一首').tap();
  await expect(text(page, '湖畔晨风')).toBeVisible();
  await button(page, '设备开').tap();
  // The button's name tells the state, so it changes once the box has been switched.
  await expect(button(page, '设备关')).toBeVisible();

  await button(page, '设置').tap();
  await text(page, '授权管理').tap();
  await text(page, '1F').tap();
  // The expectation takes a single element, so a second ticked room would fail it as well.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText('餐厅');
});

test('a loudspeaker that is switched in the panel of its player is switched in its own', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().tap();
  await search(page, '音箱');
  await text(page, '影音室左前音箱').tap();
  await button(page, /^影音室功放/).tap();
  // Asking for the state in the locator makes sure that this tap switches the loudspeaker off and
  // the next one switches the other on.
  await page.getByRole('switch', { name: '左前音箱', checked: true }).tap();
  await page.getByRole('switch', { name: '低音炮', checked: false }).tap();
  await button(page, '下一首').tap();
  await told(page, '下一首');
  await button(page, '返回').tap();
  // Back on the loudspeaker's own panel, its switch must be off too.
  await expect(page.getByRole('switch', { checked: false })).toBeVisible();
});
