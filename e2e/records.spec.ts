/*
 * Covers what is granted and withdrawn: a member's phone, an account at a maker's, and the way
 * through the service's own pages. A second signed-in page or a web page inside the app takes
 * part, and the test moves between them to see the effect of one on the other.
 */
import { button, drag, expect, test, text, told, touch, webPage } from './support';

test("a member's lost phone is signed out by the owner, and back at the sign-in with its next request", async ({
  page,
  openAs,
}) => {
  // The second phone must be signed in and showing the house before the owner looks, or it would
  // be missing from the count.
  const lost = await openAs('13800138001');
  await text(lost, '云栖花园').waitFor();
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '成员管理').click();
  await text(page, '13800138001').click();
  await expect(text(page, '2/3')).toBeVisible();
  await button(page, '踢出').first().click();
  // The first button asks, the last one, in the question on top, confirms.
  await button(page, '踢出').last().click();
  await expect(text(page, '1/3')).toBeVisible();

  // The lost phone learns of it only by asking the cloud, which opening this tab makes it do.
  await lost.getByRole('tab', { name: '房间' }).click();
  await expect(lost.getByPlaceholder('请输入11位手机号')).toBeVisible();
});

test("the devices of an account at the maker's come into the house, and leave with it", async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).click();
  await button(page, '全部设备').click();
  const openAccounts = async () => {
    await button(page, '添加').last().click();
    await text(page, '设备授权').click();
  };
  await openAccounts();
  await button(page, '添加授权').last().click();
  const login = await webPage(page, 'iframe[title="美的授权"]');
  await login.getByLabel('账号').fill('小林');
  await login.getByLabel('密码').fill('any');
  await login.getByRole('button').click();
  await button(page, '同步设备').click();
  await button(page, '返回').last().click();

  const search = async () => {
    await button(page, '搜索').last().click();
    await page.getByPlaceholder('请输入关键字').fill('柜式空调');
    await page.keyboard.press('Enter');
  };
  await search();
  await expect(text(page, '客厅柜式空调')).toBeVisible();
  // Leaves the search, so that the button for adding can be reached again.
  await text(page, '取消').click();

  await openAccounts();
  // A drag to the left uncovers the button that withdraws the account; it has to be confirmed by a
  // second one of the same name.
  await drag(text(page, '小林'), -150);
  await button(page, '取消授权').click();
  await button(page, '取消授权').last().click();
  await expect(text(page, '暂无授权')).toBeVisible();
  await button(page, '返回').last().click();
  await search();
  await expect(text(page, '客厅柜式空调')).toHaveCount(0);
});

test('the way back leads through the pages of the service first, and its code can be kept', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '关于我们').click();
  const about = await webPage(page, 'iframe[title="关于我们"]');
  await about.getByText('功能介绍').click();
  await expect(text(page, '功能介绍')).toBeVisible();
  // This step back stays inside the service's pages, and the title returns with it. Only the next
  // one leaves them.
  await button(page, '返回').last().click();
  await expect(text(page, '关于我们')).toBeVisible();
  await expect(about.getByText('小岫管家')).toBeVisible();
  await button(page, '返回').last().click();

  await text(page, '绑定公众号').click();
  // The finger stays down until the menu appears, since a short tap would not be a long press.
  const finger = await touch(button(page, '公众号二维码'));
  await text(page, '保存图片').waitFor();
  await finger.lift();
  await text(page, '保存图片').click();
  // The download is awaited before the consent that starts it.
  const saved = page.waitForEvent('download');
  await button(page, '同意').click();
  expect((await saved).suggestedFilename()).toMatch(/^\d+\.png$/);
  await told(page, '图片保存成功。');
});
