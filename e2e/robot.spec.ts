/*
 * Calls a delivery robot and follows its trip on the map and in the order list. Time is moved by
 * `cloud.pass`, so a trip of minutes takes no real waiting. After each jump the test waits for the
 * text of the new stage before it looks at the robot's position. The stages depend on one another,
 * so the order of the jumps matters.
 */
import { button, expect, search, test, text, told } from './support';

test('a robot is called, followed from floor to floor, and its order ends by itself', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await search(page, '配送机器人');
  await text(page, '配送中').waitFor();
  await text(page, '配送机器人').click();
  await text(page, '前往取物点').waitFor();

  await button(page, /召唤/).click();
  await button(page, /^取物站点：/).click();
  await button(page, '确定').click();
  await button(page, /^送物站点：/).click();
  await page.getByRole('menuitem', { name: '12F' }).click();
  await page.getByRole('menuitem', { name: '1206' }).click();
  await button(page, '确定').click();
  await button(page, '召唤').click();
  await told(page, '召唤成功');
  await text(page, '12F  1206  门口').waitFor();
  await button(page, '返回').click();

  // Both robots are on their way now.
  await text(page, '当前没有空闲机器人').click();
  // The locator is reused after each jump and after zooming in, because the map has to keep the
  // robot in view every time.
  const robot = page.getByLabel('机器人位置');
  await expect(robot).toBeInViewport();
  cloud.pass({ ms: 60_000 });
  await text(page, '前台收发室').waitFor();
  await button(page, '放大').click();
  await expect(robot).toBeInViewport();
  // Together with the minute before, five minutes have now passed, and the robot has reached
  // another place.
  cloud.pass({ ms: 240_000 });
  await text(page, '会议区茶水间门口').waitFor();
  await expect(robot).toBeInViewport();
  await button(page, '返回').click();

  await button(page, '订单记录').click();
  await page.getByRole('tab', { name: '待完成' }).click();
  // Two orders are still open at this point, and each shows its code.
  await expect(text(page, '开箱码')).toHaveCount(2);
  // Another half hour completes both without a tap by the user. The tab is pressed again before
  // the list is expected to be empty.
  cloud.pass({ ms: 1_800_000 });
  await page.getByRole('tab', { name: '待完成' }).click();
  await text(page, '暂无订单数据').waitFor();
  await page.getByRole('tab', { name: '全部订单' }).click();
  await text(page, '已完成').first().waitFor();
});
