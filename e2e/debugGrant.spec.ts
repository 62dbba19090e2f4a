/*
 * Follows a grant between two people, a household in one page and an engineer in another. The
 * household chooses a house and applies for service, the number it receives is typed in by the
 * engineer, and the engineer's app then shows that house. Back in the first page, the application
 * counts as in progress and can't be cancelled any more.
 */
import { button, expect, openScreen, test, text } from './support';

test('an engineer enters a household’s number and gets into its house', async ({ page, openAs }) => {
  await page.goto('/');
  await button(page, /^切换房屋/).tap();
  await text(page, '西湖小寓').tap();
  // The switch must be complete before applying, as the engineer is expected to land in this
  // house.
  await button(page, '切换房屋 西湖小寓').waitFor();
  await page.getByRole('tab', { name: '我的' }).tap();
  await text(page, '售后服务').waitFor();
  await openScreen(page, 'AfterApply', {});
  await text(page, '2天').tap();
  await text(page, '提交').tap();
  await text(page, '提交成功').waitFor();
  // The pattern takes a text of exactly eight digits, so longer numbers on the screen don't match.
  const number = await page.getByText(/^\d{8}$/).innerText();

  const engineer = await openAs('13800138004');
  await engineer.getByRole('tab', { name: '我的' }).click();
  await text(engineer, '售后服务').waitFor();
  await openScreen(engineer, 'AfterInterface', {});
  // The trailing space imitates a pasted number, which must be accepted all the same.
  await engineer.getByPlaceholder('请输入服务号').fill(`${number} `);
  await text(engineer, '提交').click();
  await text(engineer, '开始调试').click();
  await expect(button(engineer, '切换房屋 西湖小寓')).toBeVisible();

  await text(page, '申请记录').tap();
  await text(page, '调试中').tap();
  await expect(text(page, '售后服务中')).toBeVisible();
  await expect(text(page, '取消申请')).toHaveCount(0);
});
