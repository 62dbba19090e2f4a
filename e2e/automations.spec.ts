/*
 * Builds an automation whose condition is a scene and whose action dims a lamp to 60% after ten
 * seconds, then runs that scene and follows the lamp. The action is edited after the device has
 * been added, and the work is saved through the question that appears on leaving. The lamp's
 * slider, read before and after the cloud's clock moves, shows that the edited values were the
 * ones kept.
 */
import { button, expect, test, text, told } from './support';

test('an automation is made step by step, and does what was saved when its scene runs', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '智能' }).last().click();
  await button(page, '新增智能').click();
  await page.getByLabel('智能名称').fill('回家后调暗');
  await text(page, '+添加条件').click();
  await text(page, '场景').click();
  await text(page, '回家模式').click();
  await text(page, '+添加执行').click();
  await text(page, '全部设备').click();
  await text(page, '客厅主灯').click();
  await text(page, '保存').click();

  await text(page, '客厅主灯').click();
  await text(page, '亮度').click();
  await text(page, '延迟10秒').click();
  await text(page, '60%').click();
  await page.getByRole('dialog').getByText('确定').click();
  await text(page, '确定').click();

  // The phone's back button also asks before unsaved work is lost.
  await page.goBack();
  // No other save follows the edit of the lamp, so this answer alone has to carry the delay and
  // the brightness into the automation.
  await text(page, '保存后退出').click();
  await told(page, '智能创建成功');
  await expect(page.getByRole('switch', { name: '回家后调暗' })).toBeChecked();

  await page.getByRole('tab', { name: '收藏' }).click();
  await text(page, '回家模式').click();
  await told(page, '回家模式 执行成功');
  await text(page, '设备').click();
  await text(page, '客厅主灯').click();
  const brightness = page.getByRole('slider', { name: '亮度' });
  // The value before the delay has run out. It differs from 60, so an action that came too early
  // would be noticed here.
  await expect(brightness).toHaveAttribute('aria-valuenow', '80');
  cloud.pass({ ms: 10_000 });
  await expect(brightness).toHaveAttribute('aria-valuenow', '60');
});
