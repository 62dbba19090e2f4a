/*
 * Follows a scene from its creation to its run, and another to its deletion. The first test finds
 * its new scene again through the search, which shows that it was saved. The second goes as far as
 * the warning about dependent automations twice, backing out once, and then looks at what is left
 * in the automation list.
 */
import { button, drag, expect, test, text, told } from './support';

test('a scene is made from a template, filled with devices whose names are half typed, and run', async ({
  page,
}) => {
  await page.goto('/');
  await button(page, '全部场景').click();
  await button(page, '添加').last().click();
  await text(page, '添加场景').click();
  await page.getByLabel('场景名称').fill('周五电影夜');
  await text(page, '影院').click();
  await text(page, '下一步').click();

  await text(page, '设备组合').click();
  await button(page, '添加设备').first().click();
  // Part of the name is enough to find 客厅主灯.
  await page.getByPlaceholder('请输入关键字').fill('主灯');
  await page.getByRole('checkbox', { name: '客厅主灯' }).click();
  await text(page, '保存').click();
  await text(page, '客厅主灯').waitFor();
  await button(page, '返回').last().click();
  // The count on the previous screen shows that the saved device has arrived in the scene.
  await text(page, '1个').waitFor();
  await button(page, '返回').last().click();

  await button(page, '搜索').last().click();
  await page.getByPlaceholder('请输入关键字').fill('电影夜');
  await page.keyboard.press('Enter');
  await text(page, '周五电影夜').click();
  await told(page, '周五电影夜 执行成功');
});

test('deleting a scene also deletes its automations, once the person has seen them', async ({ page }) => {
  await page.goto('/');
  await button(page, '全部场景').click();
  await button(page, '显示为列表').last().click();
  // Stops at the warning that lists the automations and deletes nothing yet. Swiping the row to
  // the left uncovers the first delete button; the second press leads to the warning.
  const remove = async () => {
    await drag(text(page, '晚安'), -190);
    await button(page, '删除').click();
    await text(page, '删除').click();
    await text(page, '睡前关好厨房窗').waitFor();
  };
  await remove();
  await button(page, '返回').last().click();
  // Can only succeed if backing out has left the scene in the list.
  await remove();
  await text(page, '已确认上述操作').click();
  await button(page, '删除').last().click();
  await expect(text(page, '晚安')).toHaveCount(0);
  await button(page, '返回').last().click();
  await page.getByRole('tab', { name: '智能' }).first().click();
  await text(page, '夜里下雨自动关窗').click();
  // This automation survives, but its screen now says that the scene doesn't exist.
  await text(page, '暂无该场景').waitFor();
  await button(page, '返回').last().click();
  // Waits for an automation that stays, so that the absence check runs on a loaded list.
  await text(page, '日落后亮灯').waitFor();
  await expect(text(page, '睡前关好厨房窗')).toHaveCount(0);
});
