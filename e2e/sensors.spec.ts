/*
 * Keeps device panels open while something happens in the simulated house, and expects them to
 * change without being reopened. `cloud.walk`, `cloud.letOut` and `cloud.pass` cause the events,
 * and the panel's text shows their effect. The end sets a presence sensor by dragging and checks
 * the saved request.
 */
import type { Page } from '@playwright/test';
import { button, expect, test, text, told, touch } from './support';

/**
 * Needs the search screen to be open, which is why each panel is left with 返回 before the next
 * call. `fill` replaces the previous name.
 */
async function openDevice(page: Page, name: string) {
  await page.getByPlaceholder('请输入关键字').fill(name);
  await page.keyboard.press('Enter');
  await text(page, name).click();
}

test('open panels show people walking through the house and alarms, and a presence sensor is set', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await button(page, '全部设备').click();
  await button(page, '搜索').click();

  await openDevice(page, '阳台门磁');
  // The state before the event is awaited first, so that the later text is known to be a change.
  await text(page, '关闭中').waitFor();
  cloud.walk({ to: '阳台' });
  await text(page, '开启中').waitFor();
  // Five seconds later on the cloud's clock the door is closed again.
  cloud.pass({ ms: 5_000 });
  await text(page, '关闭中').waitFor();
  await button(page, '返回').click();

  await openDevice(page, '厨房烟雾报警器');
  await text(page, '未检测到报警').waitFor();
  cloud.letOut({ what: 'smoke', room: '厨房' });
  await text(page, '检测到报警').waitFor();
  cloud.letOut({ what: 'smoke', room: '厨房', isOver: true });
  await text(page, '未检测到报警').waitFor();
  await text(page, '日志').click();
  await text(page, '检测到烟雾，请立即查看。').first().waitFor();
  await button(page, '返回').click();
  await text(page, '未检测到报警').waitFor();
  await button(page, '返回').click();

  await openDevice(page, '书房存在感应');
  await text(page, '当前无人').waitFor();
  cloud.walk({ to: '书房' });
  await text(page, '有人在书房活动').waitFor();
  // By key, since a notice about an opened door may just be sliding over the button.
  await button(page, '人体感应设置').press('Enter');
  const range = page.getByRole('slider', { name: '运动侦测范围' });
  await expect(range).toHaveAttribute('aria-valuenow', '375');
  const finger = await touch(range, 0.8);
  // The distance is a share of the slider's width, so it doesn't depend on the screen size. It
  // takes the value from 375 down to 225.
  await finger.move(finger.width * -0.27);
  await finger.lift();
  await expect(range).toHaveAttribute('aria-valuenow', '225');
  await text(page, '保存').click();
  await told(page, '保存成功');
  const [{ body }] = cloud.requests({ path: '/induction/config/save' });
  // The height and the sensitivity were not touched here, but must be sent along with the new
  // range.
  expect(body).toMatchObject({ installHeight: 260, sportDetection: { range: 225, sensitive: 80 } });
});
