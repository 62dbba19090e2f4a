/*
 * Tests a blind's motor from two sides: its movement and its slow answers. The first test closes
 * the blind, pauses it and drags it, comparing the slider's value with the commands that reached
 * the cloud. The second leaves the settings while a command is still open, once with a late
 * success and once with a late refusal.
 */
import { button, commands, expect, search, test, text, told, touch } from './support';

test('a blind comes down, stops where it is told to, and follows the finger', async ({ page, cloud }) => {
  const blind = page.getByRole('slider', { name: '拉动帘子' });
  // A missing attribute would read as 0, because Number(null) is 0.
  const closed = async () => Number(await blind.getAttribute('aria-valuenow'));

  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await page.getByLabel('全部设备').click();
  await page.getByLabel('搜索').filter({ visible: true }).click();
  await page.getByRole('textbox').filter({ visible: true }).fill('卷帘');
  await page.keyboard.press('Enter');
  await page.getByText('餐厅卷帘').click();
  await expect.poll(closed).toBe(30);

  await page.getByRole('button', { name: '关闭' }).click();
  // It started at 30, so a value above 40 shows that it is really on its way down before the
  // pause.
  await expect.poll(closed).toBeGreaterThan(40);
  await page.getByRole('button', { name: '暂停' }).click();
  // Both commands, close and pause, must have reached the cloud before its clock moves. Otherwise
  // the blind could run on during the ten seconds, and the check below 100 would fail.
  await expect.poll(() => commands(cloud)).toHaveLength(2);
  cloud.pass({ ms: 10_000 });

  const finger = await touch(blind);
  const stopped = await closed();
  expect(stopped).toBeLessThan(100);
  await finger.move(0, -60);
  // Dragging up opens the blind: if it stopped at 45, it must now show less than 30.
  await expect.poll(closed).toBeLessThan(stopped - 15);
  // Still two, as the drag must send nothing until the finger lifts; a command for every small
  // move would flood the motor.
  expect(commands(cloud)).toHaveLength(2);
  await finger.lift();
  await expect.poll(() => commands(cloud)).toHaveLength(3);
  // The third command carries the very position that the slider shows.
  expect(commands(cloud)[2]).toEqual({ unwind: await closed() });
});

test('whoever leaves a motor that has not answered hears of its refusal, and no pairing covers the next screen', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await search(page, '餐厅卷帘');
  await text(page, '餐厅卷帘').click();
  // Gives a command, waits until the app shows that it is busy, and leaves before the answer. The
  // last check makes sure that the settings have really closed.
  const leaveDuring = async (command: string) => {
    await button(page, '设置行程').click();
    await button(page, command).click();
    await page.getByLabel('请稍候').waitFor();
    await page.keyboard.press('Escape');
    await expect(text(page, '设置行程')).toHaveCount(0);
  };
  cloud.alter({ path: '/device/shutterAddress', delay: 1500 });
  // Set up before the click, so that the answer can't slip by. It is awaited to the end before the
  // next alteration of the same path.
  const answer = page.waitForResponse(/shutterAddress/);
  await leaveDuring('对码');
  await (await answer).finished();
  cloud.alter({ path: '/device/shutterAddress', delay: 1500, refuse: '电机忙' });
  await leaveDuring('电机反向');
  await told(page, '电机忙');
  // The late success came after the user had left, so it must not have started the pairing step.
  expect(cloud.requests({ path: '/device/bindingRIStudyResult' })).toEqual([]);
});
