/*
 * Plays the user of remote-control panels in the browser, while the `cloud` fixture stands at the
 * other end. Clicks go through the page; the fixture slows down answers, presses a key on an
 * existing remote, reports the requests it received and shows the state of an appliance. The tests
 * therefore check both ends: what the panel displays, and what reached the cloud or the appliance.
 * Each test starts from the home page and navigates to its own remote.
 */
import { button, expect, test, text, told } from './support';

test('every press on a remote is a command of its own, and what it controls obeys', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await button(page, '全部设备').click();
  await button(page, '搜索').click();
  await page.getByPlaceholder('请输入关键字').fill('书房空调');
  await page.keyboard.press('Enter');
  await text(page, '26℃').waitFor();

  await text(page, '书房空调遥控').click();
  // Has to be set before the first press. As many answers are held back as there are presses, so
  // the second and third press happen while the first is still unanswered. A panel that ignored or
  // merged presses while waiting would send fewer than three requests.
  cloud.alter({ path: '/device/remoteControl', delay: 20_000, times: 3 });
  const warmer = button(page, '温度加');
  for (let press = 0; press < 3; press++) await warmer.click();
  await expect.poll(() => cloud.requests({ path: '/device/remoteControl' })).toHaveLength(3);
  await button(page, '返回').click();
  // The air conditioner started at 26℃ and got three steps of one degree, so 26 + 3 = 29. Two
  // obeyed commands would leave 28℃.
  await expect(text(page, '29℃')).toBeVisible();
});

test('a new remote learns a key from the old one, and then does the same', async ({ page, cloud }) => {
  // Runs before the app's own scripts, so the app only ever sees the replaced `vibrate`. The
  // counter is set first, because incrementing a missing property would give NaN. After the
  // increment it is at least 1, so the function returns true, as a working phone would.
  await page.addInitScript(() => {
    Object.assign(window, { vibrations: 0 });
    navigator.vibrate = () => Boolean(++(window as unknown as { vibrations: number }).vibrations);
  });
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '设备管理').click();
  await text(page, '全屋遥控网关').click();
  await button(page, '添加设备').click();
  await page.getByRole('tab', { name: '风扇取暖' }).click();
  await text(page, '风扇').click();
  await page.getByPlaceholder('请输入设备名称').fill('落地扇');
  await button(page, '完成').click();

  await page.getByRole('tab', { name: '模板6' }).click();
  await button(page, '选择').click();
  await told(page, '模板选择成功');
  await button(page, '低速').click();
  await page.getByPlaceholder('修改名称').fill('风速');
  await button(page, '保存').click();
  await told(page, '名称修改成功');
  await button(page, '开始绑定').click();
  // The old remote may be pressed only when the cloud is already waiting for a key to learn. The
  // request goes out some time after the click, hence the polling before `pressRemote`.
  await expect.poll(() => cloud.requests({ path: '/device/remoteStudy' })).toHaveLength(1);
  cloud.pressRemote({ remote: '书房风扇遥控', key: '风速' });
  await told(page, '配置成功。');
  await button(page, '温度加').click();
  await page.getByRole('checkbox', { name: '隐藏该按钮' }).click();
  await told(page, '按钮隐藏成功');
  await button(page, '取消').click();
  await button(page, '完成').click();

  await text(page, '落地扇').click();
  await expect(button(page, '温度减')).toHaveCount(0);
  // Reads the fan itself and not the panel. If no such appliance is found, the result is undefined
  // and the comparison with 1 fails. The first reading comes after the learning step, so the
  // change from 1 to 2 belongs to the press on the new remote alone.
  const speed = () => cloud.lookAt({ appliance: '书房落地扇' })?.speed;
  expect(speed()).toBe(1);
  await button(page, '风速').click();
  await expect.poll(speed).toBe(2);
  // The counter has been running since the page was loaded, so exactly 1 also shows that none of
  // the setup steps made the phone vibrate.
  expect(await page.evaluate(() => (window as unknown as { vibrations: number }).vibrations)).toBe(1);
});

test('the first device of a gateway comes with a guide, and obeys once its codes are found', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '设备管理').click();
  await button(page, '添加').last().click();
  await text(page, '发现设备').click();
  await text(page, '客房遥控网关').click();
  await text(page, '添加').click();
  await told(page, '设备添加成功');
  await text(page, '客房遥控网关').click();

  await button(page, '添加设备').click();
  await button(page, '下一步').click();
  await button(page, '添加设备').click();
  await page.getByRole('tab', { name: '空调新风' }).click();
  await text(page, '空调').click();
  await button(page, '完成').click();
  // The cloud knows the appliance's real state. A panel that has just opened only knows the last command.
  const power = page.getByRole('switch', { name: '开关' });
  // Leaves the panel and opens it again after switching off, so that the next check sees a fresh
  // panel and not the switch as it was just pressed.
  const switchOff = async () => {
    await power.click();
    await expect(power).not.toBeChecked();
    await button(page, '返回').click();
    await text(page, '空调').click();
  };
  await switchOff();
  // No codes have been chosen yet, so the appliance did not obey: the switch goes back to on once
  // the real state is known.
  await expect(power).toBeChecked();

  await button(page, '码库').click();
  // String keys keep their written order, so brand, protocol and remote are chosen one after the
  // other, each confirmed in its own dialog.
  for (const [row, choice] of Object.entries({ 品牌: '北屿', 协议: 'BY-38K', 遥控: 'YK-02' })) {
    await text(page, row).click();
    await page.getByRole('dialog').getByText(choice, { exact: true }).click();
    await page.getByRole('dialog').getByText('确定').click();
  }
  await button(page, '确定').click();
  await switchOff();
  // A fresh panel shows off from the last command alone. Waiting for the temperature first makes
  // sure that the next check sees the appliance's state.
  await text(page, '26').waitFor();
  await expect(power).not.toBeChecked();
});

test('a key is renamed by holding it, and an empty name restores the original one', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await button(page, '全部设备').click();
  await button(page, '筛选').click();
  await page.getByRole('button', { name: /隐藏/ }).click();
  await button(page, '查看').click();
  await text(page, '书房虚拟遥控').click();
  // Holding for 800 ms opens the naming dialog, where a short click would press the key. The
  // original name is expected to be 半开 in both calls, even when the key is currently called 透气.
  const rename = async (from: string, to: string) => {
    await text(page, from).click({ delay: 800 });
    await text(page, '按钮原始名: 半开').waitFor();
    await page.getByRole('textbox', { name: '设置别名' }).fill(to);
    await button(page, '保存').click();
  };
  await rename('半开', '透气');
  await rename('透气', '');
  await text(page, '半开').waitFor();
  // Holding the key twice must not have sent its command even once.
  expect(cloud.requests({ path: '/device/controlCommon' })).toEqual([]);
});
