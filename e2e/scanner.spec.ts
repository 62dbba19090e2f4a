/*
 * Lets the browser's camera see QR codes that other pages display. Chromium is started with a fake
 * camera that plays a file; `holdUp` photographs a code, checks that it can be read and writes it
 * into that file as film. The scanning page then finds the code as if a phone were held up to it.
 * Each test must therefore call `holdUp` before the scanner is opened. The last test passes one
 * repair order between customer, clerk and engineer, each on a page of their own.
 */
import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Locator } from '@playwright/test';
import { filmOf } from './film';
import { button, expect, test, text, told } from './support';
import { readCode } from '../tools/readCode';
import { findChromium } from '../tools/setup';

/**
 * The path is fixed when the browser starts, and only the content changes later. The process id
 * keeps workers that run at the same time from overwriting each other's film.
 */
const film = join(tmpdir(), `scanner-${process.pid}.y4m`);

// The first flag answers the browser's camera prompt by itself. The app's own question remains,
// which is why the tests still tap 同意.
test.use({
  launchOptions: {
    executablePath: findChromium(),
    args: [
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-video-capture=${film}`,
    ],
  },
});

// With `force`, a film that was never written is no error.
test.afterAll(() => rmSync(film, { force: true }));

/** Shows a QR code to the camera, once it is drawn well enough to be read. */
const holdUp = (code: Locator) =>
  expect(async () => {
    const shot = await code.screenshot();
    // An unreadable shot throws, and `toPass` then repeats the whole block with a new screenshot.
    // The film is made from the very shot that passed, not from a later one.
    expect(readCode(shot)).toBeTruthy();
    writeFileSync(film, filmOf(shot));
  }).toPass();

test('a new lamp is scanned, given the Wi-Fi, a room and a name, and stands in its panel', async ({
  page,
  context,
  cloud,
}) => {
  const boxes = await context.newPage();
  await boxes.goto('/boxes');
  await holdUp(boxes.getByLabel('智能落地灯').locator('svg'));
  await boxes.close();

  await page.goto('/');
  await button(page, '添加').tap();
  await text(page, '添加设备').tap();
  await text(page, '同意').tap();
  await text(page, '已确认上述操作').tap();
  await text(page, '下一步').tap();
  await page.getByLabel('WiFi密码').fill('home1234');
  await button(page, '一键配网').tap();

  await text(page, '2F').tap();
  await button(page, '添加房间').tap();
  await page.getByLabel('房间名称').fill('茶室');
  await text(page, '保存').tap();
  // A room created in the middle of this flow comes back already selected.
  await expect(page.getByRole('radio', { name: '茶室' })).toBeChecked();
  await text(page, '下一步').tap();
  await page.getByLabel('设备名称').fill('茶室落地灯');
  await text(page, '下一步').dblclick();
  await expect(text(page, '茶室落地灯')).toBeVisible();

  await button(page, '返回').tap();
  await expect(text(page, '全部设备')).toBeVisible();
  await button(page, '搜索').tap();
  await page.getByPlaceholder('请输入关键字').fill('茶室');
  await page.keyboard.press('Enter');
  await expect(text(page, '2F  茶室')).toBeVisible();
  // The double click on the last step must not lead to a second request.
  expect(cloud.requests({ path: '/device/seriaNo' })).toHaveLength(1);
});

test('the invitation on one phone is scanned from another', async ({ page, openAs }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).tap();
  await text(page, '成员管理').tap();
  await text(page, '添加成员').tap();
  // The first phone keeps the code on its screen, but the second sees only the film, which has to
  // be complete before its scanner starts.
  await holdUp(page.getByLabel('邀请二维码'));

  const father = await openAs('13800138005');
  await button(father, '添加').tap();
  await text(father, '扫一扫').tap();
  await text(father, '同意').tap();
  await text(father, '立即加入').tap();
  await told(father, /^加入成功/);
});

test('an engineer reads the code on the customer’s phone, and has the house until the order is closed', async ({
  page,
  openAs,
}) => {
  // Serves as the text of the report and later as the way to find it again, on the clerk's phone
  // as well as on the customer's.
  const words = '书房的灯偶尔自己亮起。';
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).tap();
  await text(page, '售后服务').tap();
  await text(page, '问题反馈').tap();
  await button(page, '新建反馈').tap();
  await text(page, '问题类型').tap();
  await text(page, '其他问题').tap();
  await page.getByLabel('问题描述').fill(words);
  await text(page, '提交').tap();
  await told(page, '提交成功');

  const clerk = await openAs('13800138004');
  await clerk.getByRole('tab', { name: '我的' }).tap();
  await text(clerk, '问题反馈').tap();
  await text(clerk, words).tap();
  await text(clerk, '申请调试').tap();
  await text(clerk, '调试人员').tap();
  await text(clerk, '售后郑工').tap();
  await text(clerk, '确定').tap();
  await text(clerk, '上门时间').tap();
  await text(clerk, '确定').tap();
  await clerk.getByLabel('备注').fill('请带上开关面板。');
  await text(clerk, '提交').tap();
  await expect(text(clerk, '待调试')).toBeVisible();
  await expect(text(clerk, '申请调试')).toHaveCount(0);
  // Only the customer gets to show the code. The clerk's absence check comes after the new order
  // state is visible, so it doesn't look at a page still loading.
  await expect(clerk.getByLabel('服务二维码')).toHaveCount(0);

  await text(page, words).tap();
  await holdUp(page.getByLabel('服务二维码'));
  const engineer = await openAs('13700137000');
  await button(engineer, '添加').tap();
  await text(engineer, '扫一扫').tap();
  await text(engineer, '同意').tap();
  await expect(text(engineer, '调试中')).toBeVisible();

  await button(engineer, '返回').tap();
  await text(engineer, '岫川售后中心').tap();
  await text(engineer, '云栖花园').tap();
  await engineer.getByRole('tab', { name: '设备' }).tap();
  const lamp = engineer.getByRole('switch', { checked: false }).first();
  // The name is kept because the locator above means the first switch that is off. After the tap
  // it would find another one.
  const name = (await lamp.getAttribute('aria-label'))!;
  await lamp.tap();
  await expect(engineer.getByRole('switch', { name, checked: true })).toBeVisible();

  await engineer.getByRole('tab', { name: '我的' }).tap();
  await text(engineer, '售后服务').tap();
  await text(engineer, '云栖花园').tap();
  await text(engineer, '结束调试').tap();
  await engineer.getByLabel('情况说明').fill('更换了书房的开关面板。');
  // The wait starts before the tap, because an event that fires earlier than the wait would be
  // missed. It is awaited only after the app's question is answered.
  const album = engineer.waitForEvent('filechooser');
  await text(engineer, '上传图片').tap();
  await text(engineer, '同意').tap();
  await (await album).setFiles(['assets/icon.png', 'docs/app.png']);
  await expect(button(engineer, /^图片/)).toHaveCount(2);
  await text(engineer, '提交').tap();
  // Handing in the result closes the order, and with it the engineer loses access to the house at
  // once.
  await expect(engineer.getByText('您的房屋权限已失效')).toBeVisible();
  await text(engineer, '确定').tap();
  await text(engineer, '岫川售后中心').tap();
  // The end of the list must be showing first, otherwise the next check could pass on a list that
  // is still empty.
  await expect(text(engineer, '没有更多了')).toBeVisible();
  await expect(text(engineer, '云栖花园')).toHaveCount(0);

  // Leaves the old screens and opens the report anew, so that it shows the engineer's note and
  // both pictures, and no longer a code.
  await button(page, '返回').tap();
  await button(page, '返回').tap();
  await text(page, '问题反馈').tap();
  await text(page, words).tap();
  await expect(text(page, '更换了书房的开关面板。')).toBeVisible();
  await expect(button(page, /^图片/)).toHaveCount(2);
  await expect(page.getByLabel('服务二维码')).toHaveCount(0);
});
