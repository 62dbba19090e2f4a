/*
 * Works the panels of devices with fingers and taps, and compares three things: what the panel
 * shows, which commands reached the cloud, and what the list shows after going back. Gestures are
 * either whole drags or a finger that is put down, moved and lifted step by step, which allows
 * checks in between. Delays and refusals are set just before the command they should hit. The
 * lists of commands are compared whole and in order, so a command too many fails as well.
 */
import { button, commands, drag, expect, search, test, text, told, touch, webPage } from './support';

// Every test starts with a fresh page on the tab of devices.
test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
});

test('a lamp follows the finger, and a refused value goes back', async ({ page, cloud }) => {
  await text(page, '客厅主灯').click();
  await text(page, '80 %').waitFor();
  const finger = await touch(page.getByRole('slider', { name: '亮度' }), 0.8);
  // From 80 %, four tenths of the width to the left give about 40 %. The pattern accepts 30 to 49,
  // since the thumb's size shifts the result a little.
  await finger.move(finger.width * -0.4);
  await expect(page.getByText(/^[34]\d %$/)).toBeVisible();
  // While the finger is down only the figure changes; the command waits for the lift.
  expect(commands(cloud)).toEqual([]);
  await finger.lift();
  await expect.poll(() => commands(cloud)).toHaveLength(1);
  // The level is taken from the command itself, so the screen has to agree with what was sent and
  // not with an estimate.
  const level = `${commands(cloud)[0].light} %`;
  await expect(text(page, level)).toBeVisible();

  cloud.alter({ path: '/device/controlCommon', refuse: '设备忙' });
  await button(page, '亮度 100').click();
  await told(page, '设备忙');
  // The refused 100 is gone and the last accepted level is back, here and, written without the
  // space, on the card in the list.
  await expect(text(page, level)).toBeVisible();
  await button(page, '返回').click();
  await expect(text(page, level.replace(' ', ''))).toBeVisible();
});

test('a quick finger sets a slider to where it lets go', async ({ page }) => {
  /** A quick drag, of which the browser reports a single point on the way and the end. */
  const flick = async (name: string, thumb: number, share: number) => {
    const slider = page.getByRole('slider', { name }).filter({ visible: true }).first();
    // The thumb travels the slider's width less its own. With 224 and a thumb of 24, half the way
    // to the left is -100, and the extra point makes it -101.
    const finger = await touch(slider);
    // One point further, since a step only counts once it's complete.
    await finger.move((finger.width - thumb) * share + Math.sign(share), 0, 2);
    await finger.lift();
    return slider;
  };
  const lamp = await flick('客厅主灯', 24, -0.5);
  await expect(lamp).toHaveAttribute('aria-valuenow', '30');
  await text(page, '客厅主灯').click();
  await text(page, '30 %').waitFor();
  // The shares add up: 80 less 50 gave 30 on the card, and 40 more give 70 on the panel.
  await expect(await flick('亮度', 32, 0.4)).toHaveAttribute('aria-valuenow', '70');
  // Far beyond the slider, where the browser no longer reports every point.
  await expect(await flick('亮度', 32, -0.9)).toHaveAttribute('aria-valuenow', '0');
});

test('a relay is switched on its own page, however quickly, and the list follows', async ({
  page,
  cloud,
}) => {
  await search(page, '玄关射灯');
  // The locator is looked up anew at each use, so it finds the switch of the card again after the
  // panel has closed.
  const own = page.getByRole('switch').filter({ visible: true });
  await expect(own).not.toBeChecked();
  await text(page, '玄关射灯').dblclick();
  const big = page.getByRole('switch', { name: '开关' });
  // Only the next command is delayed, so the second tap's answer overtakes the first one's.
  cloud.alter({ path: '/device/controlCommon', delay: 700 });
  let answers = 0;
  // The counter has to listen before the taps, because the state is only worth checking once both
  // answers are in.
  page.on('requestfinished', (request) => (answers += Number(request.url().includes('/controlCommon'))));
  await big.click();
  await big.click();
  // The answer to the first tap comes last.
  await expect.poll(() => answers).toBe(2);
  // The taps meant on, then off. The late answer about on must not win.
  await expect(big).not.toBeChecked();
  await big.click();
  await expect(big).toBeChecked();
  // The double tap on the card has opened only one panel.
  await button(page, '返回').click();
  await expect(own).toBeChecked();
});

test('the bar of a heated floor follows the finger, and says why it stands still', async ({
  page,
  cloud,
}) => {
  await search(page, '主卫地暖');
  await text(page, '主卫地暖').click();
  const bar = page.getByRole('slider', { name: '温度' });
  const finger = await touch(bar);
  // The toast is watched for while the finger moves, as it may be gone when the move has ended.
  await Promise.all([told(page, '设备关闭中，无法调温'), finger.move(0, -100)]);
  await expect(bar).toHaveAttribute('aria-valuenow', '22');
  await finger.lift();
  // The heating comes on while a finger already rests on the bar.
  const second = await touch(bar);
  const power = page.getByRole('switch', { name: '开关' });
  await power.click();
  await expect(power).toBeChecked();
  // The bar already moves with the finger before a whole degree is reached.
  const top = async () => (await bar.locator('> *').first().boundingBox())!.y;
  const before = await top();
  // Nine pixels are less than a degree: the bar rises, but its value stays at 22.
  await second.move(0, -9);
  await expect.poll(async () => before - (await top())).toBeGreaterThan(5);
  await expect(bar).toHaveAttribute('aria-valuenow', '22');
  await second.lift();
  // The finger ends above the bar.
  await drag(bar, 0, -250);
  // The drag while the heating was off left no command. The short move still sent its 22, and the
  // long one ended at the top value of 35.
  await expect.poll(() => commands(cloud)).toEqual([{ status: 1 }, { temperature: 22 }, { temperature: 35 }]);
  await expect(text(page, '35 ℃')).toBeVisible();
});

test('a dehumidifier, an air conditioner, a drawer and a battery work on their panels', async ({
  page,
  cloud,
}) => {
  await search(page, '酒窖除湿机');
  // Works from an open panel with the search right behind it, so one step back must lead to the
  // field for the keyword.
  const openNext = async (name: string) => {
    await button(page, '返回').click();
    await page.getByPlaceholder('请输入关键字').fill(name);
    await page.keyboard.press('Enter');
    await text(page, name).click();
  };
  await text(page, '酒窖除湿机').click();
  await button(page, '设置湿度 舒适').click();
  await text(page, '55 %').waitFor();
  // The drag goes far beyond the left end, and the value stops at 30.
  await drag(page.getByRole('slider', { name: '设置湿度' }), -400);
  await expect(text(page, '30 %')).toBeVisible();

  await openNext('茶水间空调');
  const temperature = page.getByRole('slider', { name: '温度' });
  // While the device is off a drag is turned down and the value stays at 25, yet the button for 23
  // below does send its command.
  await Promise.all([told(page, '关机状态下无法控制。'), drag(temperature, -100)]);
  await expect(temperature).toHaveAttribute('aria-valuenow', '25');
  await button(page, '温度 23').click();
  await page.getByRole('switch', { name: '开关' }).click();
  await drag(temperature, 400);
  await expect(temperature).toHaveAttribute('aria-valuenow', '30');
  await button(page, '配置').click();
  await page.getByRole('switch', { name: '睡眠模式' }).click();
  // The order shows that the refused drag sent nothing and that the drag to the right stopped at
  // 30.
  await expect
    .poll(() => commands(cloud))
    .toEqual([{ set_Hum: 55 }, { set_Hum: 30 }, { setTem: 23 }, { status: 1 }, { setTem: 30 }, { sleep: 1 }]);
  await button(page, '返回').click();

  await openNext('主卧电动抽屉');
  await button(page, '打开').click();
  await expect(text(page, '100 %')).toBeVisible();

  await openNext('储能电量计');
  await expect(text(page, '81 %')).toBeVisible();
  await expect(page.getByLabel(/电压: /).locator('svg')).toBeVisible();
});

test('a locked relay refuses commands until it is released, and a lift goes up', async ({ page, cloud }) => {
  await search(page, '厨房冰箱回路');
  const own = page.getByRole('switch').filter({ visible: true });
  await text(page, '厨房冰箱回路').click();
  await text(page, '2.4 A').waitFor();
  await button(page, '锁定和上电').click();
  await page.getByRole('radio', { name: '锁定开' }).click();
  await expect(page.getByRole('radio', { name: '锁定开' })).toBeChecked();
  await text(page, '关闭').click();
  const big = page.getByRole('switch', { name: '开关' });
  await Promise.all([told(page, '设备锁定，不可控制'), big.click()]);
  await button(page, '返回').click();
  // The lock holds for the switch in the list as well as for the one on the panel, and the relay
  // stays on.
  await Promise.all([told(page, '设备锁定，不可控制'), own.click()]);
  await expect(own).toBeChecked();

  await text(page, '厨房冰箱回路').click();
  await button(page, '锁定和上电').click();
  await page.getByRole('radio', { name: '解除锁定' }).click();
  await expect(page.getByRole('radio', { name: '解除锁定' })).toBeChecked();
  await text(page, '关闭').click();
  // Once released, the relay obeys again, and the power falls to zero.
  await big.click();
  await expect(text(page, '0 W')).toBeVisible();

  // With 1.5 seconds of delay the refusal arrives after the panel has been left.
  cloud.alter({ path: '/device/controlCommon', delay: 1500, refuse: '设备忙' });
  await button(page, '锁定和上电').click();
  await page.getByRole('radio', { name: '上电开' }).click();
  await text(page, '关闭').click();
  // Only a toast tells of the refusal now: an alert would cover the list.
  await Promise.all([told(page, '设备忙'), button(page, '返回').click()]);
  // The relay was switched off before, and the refused setting has not changed that.
  await expect(own).not.toBeChecked();

  await page.getByPlaceholder('请输入关键字').fill('家用电梯');
  await page.keyboard.press('Enter');
  await text(page, '停在一楼').waitFor();
  await text(page, '家用电梯').click();
  await button(page, '上行').click();
  await button(page, '返回').click();
  await expect(text(page, '上行中')).toBeVisible();
});

test('an air conditioner for the night', async ({ page, cloud }) => {
  await text(page, '主卧空调').click();
  // These buttons are named after the current value and step to the next one, which is why the
  // second tap looks for 制热. Two steps end at 除湿, and one step of the fan ends at 中风.
  await button(page, '模式 制冷').click();
  await button(page, '模式 制热').click();
  await button(page, '风速 低风').click();
  await button(page, '降低温度').click();
  await button(page, '降低温度').click();
  await expect
    .poll(() => commands(cloud))
    .toEqual([{ pattern: 8 }, { pattern: 2 }, { speed: 2 }, { temperature: 25 }, { temperature: 24 }]);
  await button(page, '返回').click();
  await expect(text(page, '24℃')).toBeVisible();
  await text(page, '主卧空调').click();
  await expect(text(page, '除湿')).toBeVisible();
  await expect(text(page, '中风')).toBeVisible();
});

test('a lamp keeps its range of colour temperatures', async ({ page }) => {
  await search(page, '客厅双色温筒灯');
  await text(page, '客厅双色温筒灯').click();
  await text(page, '4600 K').waitFor();
  await button(page, '自定义色温值').click();
  const warmest = page.getByRole('slider', { name: '最低色温' });
  await drag(warmest, 60);
  // Waits until the drag has taken effect, so that the value read next is the new lower end and
  // not 2700.
  await expect(warmest).not.toHaveAttribute('aria-valuenow', '2700');
  const kelvin = await warmest.getAttribute('aria-valuenow');
  await text(page, '保存').click();
  await expect(text(page, '4600 K')).toBeHidden();
  await button(page, '返回').click();
  await text(page, '客厅双色温筒灯').click();
  await button(page, '色温 暖  光').click();
  // After the panel has been reopened, the warmest preset leads to the new lower end, so the range
  // was kept.
  await expect(text(page, `${kelvin} K`)).toBeVisible();
});

test('a lamp obeys its page of the cloud', async ({ page }) => {
  // Collects what the page writes to its console from here on, which covers the opening of the
  // lamp's web page.
  const logged: string[] = [];
  page.on('console', (message) => logged.push(message.text()));
  await search(page, '影音室频闪灯');
  const own = page.getByRole('switch').filter({ visible: true });
  await expect(own).not.toBeChecked();
  await text(page, '影音室频闪灯').click();
  const power = (await webPage(page)).getByRole('switch');
  // The switch in the web page is clicked only after it has been enabled.
  await expect(power).toBeEnabled();
  await power.click();
  await expect(power).toBeChecked();
  await button(page, '返回').click();
  await expect(own).toBeChecked();
  // No line may carry a token, for example as part of a logged address.
  expect(logged.filter((line) => line.includes('token='))).toEqual([]);
});
