/*
 * Drives the home page against the test cloud with taps, drags, pushed messages, lost answers and
 * a controlled clock. Where a fault is needed, it is set up before the person acts, and then the
 * screen is checked, sometimes beside the requests that the cloud has recorded. `switchAsMember`
 * changes a device behind the app's back, and `coveredAtTheEnd` measures what the floating voice
 * button hides.
 */
import type { Page } from '@playwright/test';
import { createHash } from 'node:crypto';
import { demoPassword } from '../cloud/accounts/demo';
import type { Cloud } from '../cloud/server';
import { button, drag, expect, test, text, told, touch, turnTheAppTo } from './support';

/**
 * Names match by part, and a click on several matches would fail, so the first is taken.
 */
const turnTo = (page: Page, name: string) => page.getByRole('tab', { name }).first().click();

/** The tile of the favourite device with this name. */
const tile = (page: Page, name: string) =>
  page.getByRole('button', { name: `收藏${name}` }).locator('xpath=../..');

/** Scrolls to the end of a list, where `last` stands, and names the controls that the voice button covers there. */
async function coveredAtTheEnd(page: Page, last: string) {
  const voice = button(page, '语音控制');
  await voice.evaluate((disc) => {
    // The point probed lies 20 pixels left of the button, level with its top, so the elements
    // found there include the list that runs beneath it.
    const { left, top } = disc.getBoundingClientRect();
    // Setting it on the pages' strip would stop that on its way to the next page.
    for (const part of document.elementsFromPoint(left - 20, top))
      if (part.scrollHeight > part.clientHeight) part.scrollTop = part.scrollHeight;
  });
  // This text makes the caller's comparison with an empty list fail, so a poll tries again,
  // scrolling once more, until the end of the list has arrived.
  if (!(await text(page, last).last().isVisible())) return [`${last} is not there yet`];
  return voice.evaluate((disc) => {
    const place = disc.getBoundingClientRect();
    const isUnder = (control: Element) => {
      const { left, right, top, bottom } = control.getBoundingClientRect();
      // The comparisons are strict, so a control that ends at 300 doesn't overlap a button that
      // starts at 300.
      return left < place.right && right > place.left && top < place.bottom && bottom > place.top;
    };
    // Elements can't be returned from the browser as values, but their names can, and a failure
    // then tells which controls are covered.
    return Array.from(
      document.querySelectorAll('[role=button], [role=switch], [role=slider], [tabindex="0"]'),
    )
      .filter((control) => control !== disc && isUnder(control))
      .map((control) => control.ariaLabel ?? control.textContent);
  });
}

test('a scene, a lamp, an air conditioner and an automation are used from the home page', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await text(page, '观影时光').waitFor();
  await text(page, '云栖花园').waitFor();
  // The list is compared with itself without repeats: a, b, a would become a, b and fail. It is
  // taken before the first tap, so it holds just the requests of the start.
  const asked = cloud.requests().map(({ path }) => path);
  expect(asked, 'nothing is asked twice to start').toEqual([...new Set(asked)]);

  await text(page, '观影时光').click();
  await told(page, '观影时光 执行成功');

  await turnTo(page, '设备');
  const lamp = tile(page, '客厅主灯');
  const finger = await touch(lamp.getByRole('slider'), 0.3);
  await finger.move(finger.width * 0.6);
  await finger.lift();
  // The level depends on where the finger ends, so it is read from the tile, held to a loose
  // minimum, and kept to compare with what the tile shows after the reload.
  const level = await lamp.getByText(/^\s*\d+%$/).textContent();
  expect(parseInt(level!)).toBeGreaterThan(60);

  const climate = tile(page, '主卧空调');
  await expect(climate).toContainText('26℃');
  await climate.getByLabel('调高').click();
  await expect(climate).toContainText('27℃');

  await turnTo(page, '智能');
  const automation = page.getByRole('switch', { name: '起风关窗' });
  await automation.click();
  await expect(automation).toBeChecked();

  // After a reload the cards show what the house has really done.
  await page.reload();
  await turnTo(page, '设备');
  await expect(lamp).toContainText(level!);
  await expect(climate).toContainText('27℃');
  await turnTo(page, '智能');
  await expect(automation).toBeChecked();

  // The voice button floats over the end of each list, which must scroll clear of it, even when short.
  for (const [tab, last] of [
    ['收藏', '没有更多了'],
    ['房间', '设备间'],
    ['1F', '楼梯间'],
    ['智能', '有人闯入时开灯并通知'],
    ['我的', '绑定公众号'],
  ]) {
    await page.getByRole('tab', { name: tab }).last().click();
    // The page may still be moving in or loading, so the measurement is repeated until nothing is
    // covered. The tab's name labels a failure.
    await expect.poll(() => coveredAtTheEnd(page, last), tab).toEqual([]);
  }
  // The voice button is higher on screens without a tab bar.
  await page.getByRole('tab', { name: '收藏' }).last().click();
  await turnTo(page, '场景');
  await button(page, '全部场景').click();
  await button(page, '显示为列表').last().click();
  await expect.poll(() => coveredAtTheEnd(page, '周末大扫除')).toEqual([]);
});

test('a finger turns pages, moves sliders and pulls to refresh', async ({ page, cloud }) => {
  await page.goto('/');
  await text(page, '回家模式').waitFor();
  const devices = page.getByRole('tab', { name: '设备', selected: true });

  // A finger seldom moves quite straight: 20 pixels down on the way 260 to the left must still
  // turn the page.
  await drag(text(page, '离家布防'), -260, 20);
  await expect(devices).toBeVisible();
  const lamp = tile(page, '客厅主灯');
  const slider = await touch(lamp.getByRole('slider'), 0.75);
  // This sideways move starts on a slider, so it must change the lamp and leave the page where it
  // is, which the check for the same selected tab confirms.
  await slider.move(slider.width * -0.5, 5);
  await slider.lift();
  await expect(lamp).not.toContainText('80%');
  await expect(devices).toBeVisible();

  const asked = () => cloud.requests({ path: '/home/houseInfo' }).length;
  // The start has already asked for the house, so the refresh is measured as one request more than
  // before, neither none nor two.
  const before = asked();
  await drag(lamp, 5, 220);
  await expect.poll(asked).toBe(before + 1);
});

/**
 * Switches a device on as another member of the family, by calling the cloud directly instead of
 * using a second browser. The calls build on each other: the login gives the token, the list gives
 * the device's id, and the update needs both.
 */
async function switchAsMember(cloud: Cloud, device: string) {
  const post = async (path: string, body: object) => {
    const request = {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    };
    return (await fetch(`${cloud.url}/api${path}`, request)).json();
  };
  const pwd = createHash('md5').update(demoPassword).digest('hex');
  const phone = { phoneModel: '', phoneBrand: '', phoneId: '', deviceName: '' };
  const { token } = (await post('/public/login', { phone: '13800138001', pwd, ...phone })).result;
  // The first entry is used below, so the name given must bring the wanted device to the front of
  // the list.
  const { list } = (await post('/device/list_v3', { token, showRobot: 1, deviceName: device })).result;
  // Checking the answer here makes a refused update fail at its cause, not later as a switch that
  // didn't move.
  expect(await post('/device/update', { token, id: list[0].deviceId, status: 1 })).toMatchObject({ code: 0 });
}

test('changes by the family show; a refused or unanswered change is taken back', async ({ page, cloud }) => {
  // The clock is installed before the page loads, so that the app's own timers run on it and can
  // be moved forward below.
  await page.clock.install();
  await page.goto('/');
  await turnTo(page, '设备');
  const strip = page.getByRole('switch', { name: '儿童房星空顶磁吸灯带' });
  await expect(strip).not.toBeChecked();
  await switchAsMember(cloud, '儿童房星空顶磁吸灯带');
  await expect(strip).toBeChecked();

  cloud.alter({ path: '/device/update', refuse: '设备正忙' });
  await strip.click();
  await told(page, '设备正忙');
  await expect(strip).toBeChecked();

  // The answer is held back for 90 seconds, far longer than the app waits. Moving the page's clock
  // by 5 seconds is enough for the timeout message, so the late refusal isn't what takes the
  // change back.
  cloud.alter({ path: '/device/update', refuse: '太晚了', delay: 90_000 });
  await strip.click();
  // The switch moves before there is an answer, and returns to on only after the timeout.
  await expect(strip).not.toBeChecked();
  await page.clock.fastForward(5000);
  await told(page, '网络超时');
  await expect(strip).toBeChecked();
});

test('back from the background, the app shows what has changed meanwhile', async ({ page, cloud }) => {
  await page.goto('/');
  await turnTo(page, '设备');
  const strip = page.getByRole('switch', { name: '儿童房星空顶磁吸灯带' });
  await expect(strip).not.toBeChecked();

  await turnTheAppTo(page, 'hidden');
  // With its connections cut, the hidden app can't learn of the member's change by a push and has
  // to ask for it on its return.
  cloud.dropSockets();
  await switchAsMember(cloud, '儿童房星空顶磁吸灯带');
  cloud.alter({ path: '/home/houseInfo', result: { name: '湖边小屋', totalEnergyDay: 77.5 } });
  await turnTheAppTo(page, 'visible');
  await expect(strip).toBeChecked();
  await expect(text(page, '湖边小屋')).toBeVisible();
  await expect(page.getByRole('button', { name: '日耗能' })).toContainText('77.5');

  await turnTheAppTo(page, 'hidden');
  // The tokens expire while the app is hidden, so its return alone, without a tap, must bring up
  // the message.
  cloud.expireTokens();
  await turnTheAppTo(page, 'visible');
  await told(page, '登录已过期，请重新登录');
});

test('only controls that depend on the role wait for it', async ({ page, cloud }) => {
  cloud.alter({ path: '/account/homePage', delay: 30_000 });
  await page.goto('/');
  // Waiting for a control that needs no role shows that the page is there; otherwise the next
  // check could pass on an empty screen.
  await expect(page.getByLabel('日志')).toBeVisible();
  await expect(page.getByLabel('添加')).toBeHidden();
});

test('until the role is known no rights are shown, and pulling to refresh loads it', async ({
  page,
  cloud,
}) => {
  // The refusal has no end, so repeated attempts can't load the role before the cloud is reset
  // below.
  cloud.alter({ path: '/account/homePage', refuse: '忙', times: Infinity });
  await page.goto('/');
  await turnTo(page, '我的');
  await text(page, '定时管理').waitFor();
  await expect(text(page, '普通成员')).toBeHidden();
  await turnTo(page, '收藏');
  await expect(button(page, '添加')).toBeHidden();
  cloud.reset();
  await drag(text(page, '回家模式'), 5, 220);
  await button(page, '添加').waitFor();
});

test('a double tap opens or closes only one screen, and touches nothing on the next', async ({ page }) => {
  await page.clock.install();
  await page.goto('/');
  const energy = page.getByText('日耗能').first();
  await energy.waitFor();
  // The second tap comes just before the new screen has arrived; the paused clock makes that certain on any machine.
  await page.clock.pauseAt(Date.now() + 60_000);
  await energy.tap();
  await button(page, '返回').waitFor();
  await page.clock.runFor(200);
  // A forced tap skips the checks that would wait for a steady, uncovered target, which can't come
  // while the clock stands still.
  await energy.tap({ force: true });
  await page.clock.runFor(1000);
  const back = page.getByLabel('返回');
  // Each open screen has its own back button, so the count tells how many are stacked: one now,
  // two after the report opens, and one again after the double tap on back.
  await expect(back).toHaveCount(1);

  await text(page, '月度用电报告').tap();
  await page.clock.runFor(1000);
  await expect(back).toHaveCount(2);
  await back.last().tap();
  await page.clock.runFor(200);
  await back.first().tap({ force: true });
  await page.clock.runFor(1000);
  await expect(back).toHaveCount(1);
});

test('a tab whose code was lost on the way opens once the network is back', async ({ page }) => {
  await page.clock.install();
  await page.goto('/');
  await text(page, '云栖花园').first().waitFor();
  await page.route('**/*.js', (route) => route.abort());
  // The wait is set up before the clock moves, or the failed request could be over before anyone
  // listens.
  const lost = page.waitForEvent('requestfailed', (request) => request.url().includes('/User-'));
  await page.clock.fastForward(5000);
  await lost;
  // The tab is tapped after the network returns, so the earlier failure must not be remembered as
  // final.
  await page.unroute('**/*.js');
  await turnTo(page, '我的');
  await expect(text(page, '成员管理')).toBeVisible();
});

test('after two quick taps on tabs, the last one is shown', async ({ page }) => {
  await page.goto('/');
  await text(page, '回家模式').waitFor();
  // The second tap comes while the strip scrolls past the page that the tap selects.
  await page.evaluate(async () => {
    const tab = (name: string) =>
      [...document.querySelectorAll<HTMLElement>('[role="tab"]')].find((each) => each.textContent === name)!;
    // Resolves once a strip has scrolled past 80 percent of the window's width. Scroll events of
    // elements don't bubble, so the listener has to catch them in the capture phase.
    const passed = new Promise((resolve) =>
      addEventListener(
        'scroll',
        ({ target }) => (target as Element).scrollLeft > innerWidth * 0.8 && resolve(undefined),
        true,
      ),
    );
    // Both taps are made inside the page, as a round trip to the test between them could miss the
    // moment when the strip passes.
    tab('智能').click();
    await passed;
    tab('设备').click();
  });
  // The whole text must be in view, so a strip that stops between two pages doesn't pass.
  await expect(text(page, '客厅主灯')).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('tab', { name: '设备', selected: true })).toBeVisible();
});

test.describe('on a narrow phone', () => {
  test.use({ viewport: { width: 320, height: 640 } });
  test('long texts leave room for each other, figures are whole, and a last tile keeps its width', async ({
    page,
    cloud,
  }) => {
    const monitorConfigList = [
      { name: '二氧化碳', value: 'CO2', remark: 'CO2', unit: 'ppm' },
      { name: '湿度', value: 'humidity', remark: 'humidity', unit: '%' },
    ];
    // The keys match the `value` of the entries above, so 1620 and the unit ppm appear together as
    // 1620ppm.
    const status = '{"CO2":1620,"humidity":48}';
    cloud.alter({
      path: '/home/houseInfo',
      result: { monitorConfigList, status, homePageDeviceRoom: '影音室' },
    });
    const deviceName = '负一层影音室扫地机器人';
    const robot = { attributeTypeName: 'robot', itemType: 'label', controllerStatus: 1 };
    const statusText = '正在前往二楼主卧清扫，预计十五分钟后完成';
    // This answer bypasses the cloud, so the long name and status belong to the only favourite,
    // which is thus also the last tile.
    await page.route('**/home/infoTop10Favorite', (route) =>
      route.fulfill({ json: { code: 0, result: [{ ...robot, deviceId: 1, deviceName, statusText }] } }),
    );
    await page.goto('/');
    const carbonDioxide = (await text(page, '1620ppm').boundingBox())!;
    const bar = (await page.getByLabel('环境监测').boundingBox())!;
    // The right edges are compared: a figure that starts inside the bar but runs beyond it fails.
    expect(carbonDioxide.x + carbonDioxide.width).toBeLessThan(bar.x + bar.width);

    await turnTo(page, '设备');
    const width = async (words: string) => (await text(page, words).boundingBox())!.width;
    // The name is limited to less than 150 pixels as a tile. In the list it needs more than 70 and
    // the status more than 100, so neither may squeeze the other out.
    await expect.poll(() => width(deviceName)).toBeLessThan(150);
    await page.getByLabel('显示为列表').click();
    await expect.poll(() => width(deviceName)).toBeGreaterThan(70);
    expect(await width(statusText)).toBeGreaterThan(100);
  });
});

test('changing a favourite ends the filter and shows all favourites', async ({ page }) => {
  await page.goto('/');
  await turnTo(page, '设备');
  await expect(text(page, '背景音乐')).toBeVisible();
  await page.getByLabel('筛选').click();
  await page.getByText(/^照明/).click();
  await text(page, '查看').click();
  await expect(text(page, '客厅主灯')).toBeVisible();
  await expect(text(page, '背景音乐')).toBeHidden();

  await page.getByLabel('全部设备').click();
  // Screens underneath stay in the document with buttons of the same name, so the visible one is
  // picked.
  await page.getByRole('button', { name: '收藏主卧空调' }).filter({ visible: true }).click();
  await page.getByLabel('返回').filter({ visible: true }).click();
  // The music was filtered out before, so its return shows that the filter has ended, and one
  // match that it isn't listed twice.
  await expect(text(page, '背景音乐')).toHaveCount(1);
  await expect(text(page, '主卧空调')).toHaveCount(0);
});

test('a filter that was left open leaves the back button to the other tabs', async ({ page }) => {
  await page.goto('/');
  await turnTo(page, '设备');
  await page.getByLabel('筛选').click();
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '设置', exact: true }).click();
  await expect(text(page, '用户协议')).toBeVisible();
  // The key must close the settings. A filter still listening on its hidden tab would take the key
  // for itself.
  await page.keyboard.press('Escape');
  await expect(text(page, '用户协议')).toBeHidden();
});

test('malformed push messages don’t break the home page', async ({ page, cloud }) => {
  await page.goto('/');
  await expect(text(page, '云栖花园')).toBeVisible();
  const energy = page.getByRole('button', { name: '日耗能' });
  // The first two carry an object where a text or number belongs. The third has its number as
  // text, which can still be used and must be shown.
  for (const message of [
    '{"type":"join_house","message":{"name":"林小禾"}}',
    '{"type":"power_data","totalEnergyDay":{"day":3}}',
    '{"type":"power_data","totalEnergyDay":"77.5"}',
  ]) {
    cloud.push({ message });
  }
  await expect(energy).toContainText('77.5');
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('after a change of house, the new one opens only when the person confirms, from any screen', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await expect(text(page, '云栖花园')).toBeVisible();
  await page.getByLabel('日志').click();
  const message = { type: 'transfer_ownership', houseName: '湖边小屋' } as const;
  cloud.push({ message });
  // The same message comes twice, yet one confirmation must settle it: no dialog may be left at
  // the end.
  cloud.push({ message });
  await text(page, '立即查看').click();
  await expect(page.getByRole('tab', { name: '场景' })).toBeVisible();
  await expect(text(page, '云栖花园')).toBeHidden();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test.describe('without a house', () => {
  test.use({ signedInAs: '13800138003' });
  test('the first thing to do is to make one', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByRole('tab', { name: '场景' })).toBeHidden();
  });
});
