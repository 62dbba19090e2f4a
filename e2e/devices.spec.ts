/*
 * Exercises the device list: finding a lamp, switching it, and working a row by right click or
 * drag. Every test starts with openDevices, which shows the list in its row form. Two of them also
 * use switchElsewhere, which changes a device through the cloud's own interface, as a second phone
 * would, so that updates from outside can be told from the app's own.
 */
import type { Page } from '@playwright/test';
import type { Cloud } from '../cloud/server';
import { button, drag, expect, test, turnTheAppTo } from './support';

const lamp = (page: Page, name: string) => page.getByRole('switch', { name });
/**
 * Gives the names in the order of the page and doesn't wait for anything, so callers have to poll
 * it.
 */
const names = (page: Page) =>
  page.getByRole('switch').evaluateAll((all) => all.map((each) => each.ariaLabel));

async function openDevices(page: Page) {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).click();
  await button(page, '全部设备').click();
  await button(page, '显示为列表').click();
  // Returns once a known lamp is there, so that a test doesn't begin on an empty list.
  await lamp(page, '客厅双色温筒灯').waitFor();
}

/** Switches a device from another phone of the household. */
async function switchElsewhere(page: Page, cloud: Cloud, name: string, status: 0 | 1) {
  // Borrows the token that the app keeps in its local storage, so the requests count as coming
  // from the same account. The app must therefore be signed in by now.
  const { token } = await page.evaluate(() => JSON.parse(localStorage.getItem('kuserTokens')!));
  const ask = async (path: string, data: object) =>
    (await page.request.post(`${cloud.url}/api${path}`, { data: { token, sourceType: 1, ...data } })).json();
  // The first match is taken, so the name should fit one device; if nothing matches, the next line
  // throws.
  const { result } = await ask('/device/list_v3', { deviceName: name, showRobot: 1 });
  await ask('/device/update', { id: result.list[0].deviceId, status });
}

test('a lamp is found by floor, kind and name, and switched from here and from elsewhere', async ({
  page,
  cloud,
}) => {
  await openDevices(page);
  await page.getByRole('tab', { name: '1F' }).click();
  await button(page, '筛选').click();
  await page.getByRole('button', { name: /^照明/ }).click();
  await page.getByRole('button', { name: /^在线/ }).click();
  await button(page, '查看').click();
  // Both filters are on, lighting and online. The socket drops out because of its kind, while the
  // lamp passes both.
  await expect(lamp(page, '厨房五孔插座')).toHaveCount(0);
  await expect(lamp(page, '餐厅吊灯')).toBeVisible();

  await button(page, '搜索').click();
  await page.getByPlaceholder('请输入关键字').fill('吊灯');
  await page.keyboard.press('Enter');
  // Compares the whole list, so a leftover row would fail as well as a missing lamp.
  await expect.poll(() => names(page)).toEqual(['餐厅吊灯']);
  const found = lamp(page, '餐厅吊灯');
  await expect(found).toBeChecked();

  await found.click();
  await expect(found).not.toBeChecked();
  await switchElsewhere(page, cloud, '餐厅吊灯', 1);
  // Nothing was touched in the app, so the news has to reach it from the cloud.
  await expect(found).toBeChecked();

  await page.getByPlaceholder('请输入关键字').click();
  // The word searched before is offered again as a button.
  await expect(button(page, '吊灯')).toBeVisible();
  await button(page, '取消').click();
  await expect(lamp(page, '餐厅吊灯'), 'the list kept its filter').toBeChecked();
});

test('a tap right after the app’s return isn’t undone by an older answer', async ({ page, cloud }) => {
  await openDevices(page);
  await page.getByRole('tab', { name: '1F' }).click();
  const [mine, other] = [lamp(page, '餐厅吊灯'), lamp(page, '餐厅吊顶灯带')];
  await expect(mine).toBeChecked();
  await expect(other).not.toBeChecked();
  // Counts the list requests so far. The number before the app's return is the base for seeing the
  // new one.
  const asked = () => cloud.requests({ path: '/device/list_v3' }).length;
  const before = asked();
  // Holds the next list answer back for 1.5 seconds, which leaves time for a tap while it is on
  // its way.
  cloud.alter({ path: '/device/list_v3', delay: 1500 });
  await turnTheAppTo(page, 'hidden');
  await turnTheAppTo(page, 'visible');
  // The delayed request must be out before anything is switched. Since switchElsewhere asks the
  // same path, it might otherwise take the delay for itself.
  await expect.poll(asked).toBe(before + 1);
  // Sees the page's own traffic; requests made through page.request, as in switchElsewhere, don't
  // count here.
  const answer = page.waitForResponse(/list_v3/);
  await mine.click();
  await switchElsewhere(page, cloud, '餐厅吊顶灯带', 1);
  await expect(other).toBeChecked();
  // By now the older answer has arrived in full. It must not turn back the tap on one lamp or the
  // outside change on the other.
  await (await answer).finished();
  await expect(mine).not.toBeChecked();
  await expect(other).toBeChecked();
});

test('a filter ends with its floor, and a right click on a row offers its actions', async ({ page }) => {
  await openDevices(page);
  await button(page, '筛选').click();
  await page.getByRole('button', { name: /^照明/ }).click();
  await button(page, '查看').click();
  // Left open on purpose, so that changing the floor has to close it.
  await button(page, '筛选').click();
  await page.getByRole('tab', { name: '1F' }).click();
  await expect(page.getByRole('dialog', { name: '筛选' })).toBeHidden();
  await button(page, '筛选').click();
  // The choice made on the former floor must be gone, not just hidden along with the dialog.
  await expect(page.getByRole('button', { name: /^照明/ })).toHaveAttribute('aria-selected', 'false');
  await button(page, '关闭筛选').click();

  await page.getByText('餐厅吊灯').last().click({ button: 'right' });
  await page.getByText('设置', { exact: true }).click();
  await expect(button(page, '筛选')).toHaveCount(0);
});

test('dragging a row scrolls the list, or uncovers the actions for its device', async ({ page }) => {
  await openDevices(page);
  const row = (name: string) => page.getByText(name, { exact: true }).last();
  // Mostly vertical, with 5 pixels sideways as a real finger would have. It must count as
  // scrolling, so the top lamp leaves the view.
  await drag(row('阳台门磁'), 5, -350);
  await expect(page.getByText('客厅双色温筒灯').last()).not.toBeInViewport();
  // The reverse case: 100 pixels to the left and 5 down uncover the row's actions.
  await drag(row('客厅主灯'), -100, 5);
  await expect(button(page, '定时')).toBeVisible();
  await drag(row('客厅空调'), -100, 5);
  // Opening the second row must have closed the first; with both open there would be two of these
  // buttons.
  await expect(button(page, '定时'), 'one row stands open').toHaveCount(1);
  await button(page, '设置').click();
  await expect(button(page, '返回')).toBeVisible();
  await expect(button(page, '筛选')).toHaveCount(0);
});
