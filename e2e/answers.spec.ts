/*
 * Tours the app while the cloud's answers are spoilt in several ways, and checks that no screen
 * breaks or shows a text such as "NaN". A watcher installed in the page gathers wrong texts during
 * the tour, and the test reads them from the window at the end. The tour moves on when no request
 * is open, so that spoilt answers are drawn before the next step. Two further tests give the home
 * page answers with missing or misshapen parts and check what it shows instead.
 */
import type { Page } from '@playwright/test';
import type { Alteration } from '../cloud/garble';
import { allHandlers } from '../cloud/handlers';
import { button, drag, expect, test, text } from './support';

/** Collects texts such as "undefined" that the app shows, however briefly, each with the text around it. */
function watchTexts() {
  // Playwright sends this function to the page as source text, so it can use nothing from outside
  // its own body. A fresh page load would start with an empty list.
  const wrong: string[] = [];
  Object.assign(window, { wrong });
  const look = (text: string | null, { parentElement }: Node) => {
    if (!text || !/undefined|null|NaN|\[object|出错了/.test(text)) return;
    // The text of the third ancestor, cut to 60 characters, helps to find the place. A bare "NaN"
    // in a table cell would otherwise say little.
    wrong.push(`${text} < ${parentElement?.parentElement?.parentElement?.textContent?.slice(0, 60)}`);
  };
  const lookInto = (node: Node) => {
    if (node instanceof Element) look(node.ariaLabel, node);
    if (node instanceof Text) look(node.data, node);
    // A whole subtree that is inserted at once is reported as its top node, so the texts within
    // have to be searched for.
    node.childNodes.forEach(lookInto);
  };
  new MutationObserver((changes) => {
    for (const { type, target, addedNodes } of changes) {
      // The other two kinds of change, to a text's data and to an aria-label, name the changed
      // node itself as the target.
      if (type === 'childList') addedNodes.forEach(lookInto);
      else lookInto(target);
    }
  }).observe(document, {
    subtree: true,
    childList: true,
    characterData: true,
    attributeFilter: ['aria-label'],
  });
}

/** Returns a function that waits until all requests are answered and drawn. */
function watchRequests(page: Page) {
  // Holds the requests that are still open. Listening has to begin before the page loads, or the
  // first requests would be missed.
  const asked = new Set<unknown>();
  page.on('request', (request) => asked.add(request));
  // A request ends with one of these two events; without the second, a failed one would keep the
  // set from ever getting empty. The cast below picks one overload of page.on, since both events
  // hand over a request.
  for (const end of ['requestfinished', 'requestfailed'] as const) {
    page.on(end as 'requestfailed', (request) => asked.delete(request));
  }
  // The first callback runs before a frame is painted and the second one after it, so what the
  // last answers changed has been drawn by then.
  const drawn = () => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
  return async () => {
    // The size is read after drawing, so requests that the new screen has just sent are still
    // waited for.
    await expect.poll(() => page.evaluate(drawn).then(() => asked.size)).toBe(0);
  };
}

/** Opens the main screens one after the other. */
async function lookAround(page: Page) {
  const settled = watchRequests(page);
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).first().click();
  // The click has already begun when its promise is passed in, while look runs after the screen
  // has settled. A visit to a deeper screen therefore belongs inside look; as a plain argument it
  // would click too early. The step back at the end returns to where the visit started, which lets
  // visits nest.
  const visit = async (open: Promise<void>, look = async () => {}) => {
    await open;
    await settled();
    await look();
    await button(page, '返回').click();
  };

  await page.goto('/');
  await visit(button(page, /^切换房屋/).click());
  await visit(button(page, '日志').click());
  await tab('智能');
  await settled();
  await tab('场景');
  await visit(button(page, '全部场景').click(), async () => {
    // The list is taken as it stands, without waiting for entries. The slice below keeps the last
    // one, or none if the answers left no scene.
    const gears = await page.getByRole('button', { name: /^设置/ }).all();
    for (const gear of gears.slice(-1))
      await visit(gear.click(), () => visit(text(page, '停启用智能').click()));
  });
  await tab('设备');
  await visit(button(page, '全部设备').click());
  const stars = page.getByRole('button', { name: /^收藏/ });
  // all() doesn't wait for elements, so the full count is awaited first; otherwise the loop could
  // run over a half-drawn list.
  await expect(stars).toHaveCount(10);
  // From the star two levels up, then to the first child there, which is the part of the card to
  // click.
  for (const card of await stars.locator('xpath=../../*[1]').all()) await visit(card.click());

  await visit(button(page, /^日耗能/).click(), async () => {
    await tab('月');
    await tab('楼层');
    await settled();
    await visit(text(page, '月度用电报告').click());
  });
  await visit(page.getByLabel('环境监测').click(), async () => {
    await tab('周');
    await settled();
    await visit(text(page, '参数配置').click());
  });
  await tab('房间');
  await settled();
  // Answers with gaps may leave no room in the list.
  for (const gear of (await page.getByRole('button', { name: /^设置/ }).all()).slice(0, 1)) {
    await visit(gear.click());
    // The gear's first sibling opens the room itself, while the gear opened its settings.
    await visit(gear.locator('xpath=../*[1]').click(), async () => {
      for (const name of ['设备', '智能']) {
        await page.getByRole('tab', { name }).last().click();
        await settled();
      }
    });
  }
  await tab('我的');
  await visit(button(page, '消息').click(), async () => {
    const devices = await button(page, /已离线，请检查/).all();
    // Opens one offline device at most, and passes over this step if no such message came through.
    for (const device of devices.slice(0, 1)) await visit(device.click());
    await visit(text(page, '管理通知').click());
  });
  await visit(button(page, '账号管理').click(), () => visit(text(page, '登录设备管理').click()));
  await visit(button(page, '设置').click());
  await visit(text(page, '售后服务').click(), () =>
    visit(text(page, '问题反馈').click(), async () => {
      // With orders in the list the last one is opened; an empty list is fine too.
      const orders = await text(page, '反馈时间').all();
      for (const order of orders.slice(-1)) await visit(order.click());
    }),
  );
  await visit(text(page, '绑定公众号').click());
}

const forms: Alteration['garble'][] = ['texts', 'gaps', 'other gaps', 'more gaps'];

for (const garble of forms) {
  test(`no answer with ${garble} breaks a screen or its texts`, async ({ page, cloud }) => {
    // Has to be set before lookAround loads the page, so that the watcher runs ahead of the app's
    // own scripts.
    await page.addInitScript(watchTexts);
    // The first answers are whole, because they lead to the other screens.
    cloud.alter({ path: '/home/houseInfo' });
    cloud.alter({ path: '/house/airQualityChart' });
    for (const path of Object.keys(allHandlers)) {
      // Infinity keeps the answers spoilt for the whole tour. The cast is needed because
      // Object.keys gives plain strings, not the known paths.
      cloud.alter({ path, garble, times: Infinity } as Alteration);
    }
    await lookAround(page);
    // If the watcher had not run, the list would be undefined and the test would fail as well. On
    // failure the report shows the texts that were found.
    expect(await page.evaluate(() => (window as { wrong?: string[] }).wrong)).toEqual([]);
  });
}

test('what a later answer leaves out is gone from the home page', async ({ page, cloud }) => {
  await page.goto('/');
  const air = page.getByLabel('环境监测');
  await expect(air).toContainText('客厅温度');
  // Keys set to undefined vanish from JSON, so the app gets an answer without them.
  const less = { district: undefined, monitorConfigList: undefined, homePageDeviceRoom: undefined };
  cloud.alter({ path: '/home/houseInfo', result: { ...less, totalEnergyDay: 77.5 } });
  await drag(text(page, '回家模式'), 0, 250);
  // The new figure shows that the second answer has arrived. The air panel was visible before, so
  // its absence below is a real change.
  await expect(button(page, /^日耗能/)).toContainText('77.5');
  await expect(air).toBeHidden();
  await expect(text(page, '添加位置')).toBeVisible();
});

test('Home takes a record in place of a list, and counts that are missing, for none', async ({
  page,
  cloud,
}) => {
  // An empty record where a list belongs would break code that loops over it or asks for its
  // length. The cast lets this wrong shape past the type checker.
  cloud.alter({ path: '/home/infoTop10Favorite', result: {}, times: Infinity } as Alteration);
  cloud.alter({ path: '/home/extend', result: { sceneCount: undefined }, times: Infinity });
  await page.goto('/');
  await expect(text(page, '您还没有创建场景哦')).toBeVisible();
  await expect(text(page, '云栖花园')).toBeVisible();
});
