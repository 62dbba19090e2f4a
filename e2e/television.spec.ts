/*
 * Operates two televisions, a meeting screen and a smart speaker through the app, and compares
 * what a person sees with what the demo cloud has received. A test starts on the device tab, finds
 * its device by search and opens the device's panel. `commands` lists the control requests so far,
 * oldest first, so comparing the whole list also shows that nothing else was sent. `cloud.alter`
 * makes one path refuse or answer late, and has to come before the tap whose request it should
 * meet.
 */
import { button, commands, expect, search, test, text, told, touch, turnTheAppTo } from './support';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
});

test('a channel is chosen by name, and a refused one says why', async ({ page, cloud }) => {
  await search(page, '主卧网络电视');
  await text(page, '主卧网络电视').click();
  await button(page, '打开电源').click();
  await button(page, '频道加').click();
  await button(page, '湖南卫视').click();
  await button(page, '取消').waitFor();
  await page.getByRole('menuitem', { name: 'CCTV-6 电影' }).click();
  // Set only now, because the power and channel keys above send to the same path and could meet
  // the refusal instead.
  cloud.alter({ path: '/device/controlCommon', refuse: '机顶盒未响应' });
  await button(page, '确定').click();
  await told(page, '机顶盒未响应');
  await expect(button(page, 'CCTV-6 电影')).toBeVisible();
  // The refused channel is listed, too: this tells what was sent, not what the television obeyed.
  expect(commands(cloud)).toEqual([{ power: 1 }, { channelAdjust: 1 }, { channel: 'CCTV-6 电影' }]);

  // The television's new state shows when its panel is opened again.
  await button(page, '返回').click();
  await text(page, '主卧网络电视').click();
  await expect(button(page, '湖南卫视')).toBeVisible();
  await expect(button(page, '关闭电源')).toBeVisible();
});

test('a television obeys the remote of its own brand, which has keys of its own', async ({ page, cloud }) => {
  await search(page, '影音室巨幕电视');
  // Playwright looks a locator up anew at each use, so this one still works after the panel was
  // opened and closed. The filter skips switches on hidden screens.
  const isOn = page.getByRole('switch').filter({ visible: true });
  await expect(isOn).toBeChecked();
  await text(page, '影音室巨幕电视').click();

  await button(page, '澄光').click();
  await page.getByRole('menuitem', { name: '远山' }).click();
  await button(page, '确定').click();
  await button(page, '更多按键').click();
  await button(page, '游戏模式').click();
  // Polls, because the click returns before its request has reached the cloud. With one entry in
  // the list, choosing the brand has sent no command by itself; the brand travels with the key.
  await expect.poll(() => commands(cloud)).toEqual([{ number: 32, brand: '远山' }]);
  await page.keyboard.press('Escape');
  // The remote is still set to 远山, so the power key leaves this television on.
  await button(page, '电源').click();
  await button(page, '返回').click();
  await expect(isOn).toBeChecked();

  await text(page, '影音室巨幕电视').click();
  // Opened anew, the panel is back at 澄光, and the same key now switches the television off.
  await button(page, '澄光').waitFor();
  await button(page, '电源').click();
  await button(page, '返回').click();
  await expect(isOn).not.toBeChecked();
});

test('the meeting room’s camera turns while a finger rests on the arrow', async ({ page, cloud }) => {
  await search(page, '书房会议屏');
  await text(page, '书房会议屏').click();
  const finger = await touch(button(page, '向左'));
  await expect.poll(() => commands(cloud)).toEqual([{ cameraMove: 2 }]);
  // The finger slides off the arrow without lifting, which stops the camera.
  await finger.move(-60);
  // `slice(1)` skips the command that started the turn. The finger is still down here, so it can't
  // be the lifting that sent the stop.
  await expect.poll(() => commands(cloud).slice(1)).toEqual([{ cameraMove: 4 }]);
  await finger.lift();

  const next = await touch(button(page, '放大'));
  await expect.poll(() => commands(cloud).slice(2)).toEqual([{ zoomMove: 0 }]);
  // Going to the background must end the zoom as well, although the finger still rests on the
  // button.
  await turnTheAppTo(page, 'hidden');
  await expect.poll(() => commands(cloud).slice(3)).toEqual([{ zoomMove: 2 }]);
  await next.lift();
  // Two starts and two stops make four: lifting a finger after the movement has ended sends no
  // second stop.
  expect(commands(cloud)).toHaveLength(4);
});

test('a smart speaker is put into a room, and what was said to it can be read', async ({ page, cloud }) => {
  const speaker = '客厅智能音箱';
  await search(page, speaker);
  await text(page, speaker).click();
  await text(page, '位置管理').click();
  await text(page, '整屋').click();
  await text(page, '2F').click();
  await text(page, '书房').click();
  // The panel must know the new room at once, before the cloud answers its request.
  cloud.alter({ path: '/device/getDeviceStatus', delay: 3000 });
  await text(page, '保存').click();
  await text(page, '位置管理').click();
  await expect(page.getByRole('checkbox', { name: '书房' })).toBeChecked();
  await button(page, '返回').click();

  // The words name no room. The answer names the lamp in 书房, the room where the speaker was just
  // put.
  const answer = cloud.tellSpeaker({ speaker, words: '打开台灯' });
  expect(answer).toContain('书房蓝牙台灯');
  await text(page, '控制记录').click();
  await expect(text(page, answer)).toBeVisible();
  // This entry is on the second page of the log.
  await expect(async () => {
    // Each round scrolls to the last time stamp loaded so far, which brings up more of the log.
    await page
      .getByText(/^20[\d-]+ [\d:]+$/)
      .last()
      .scrollIntoViewIfNeeded();
    // Gives up after half a second, so that `toPass` soon scrolls again instead of waiting at the
    // same place.
    await expect(text(page, '关闭所有窗帘')).toBeVisible({ timeout: 500 });
  }).toPass();
});
