import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Locator } from '@playwright/test';
import { filmOf } from './film';
import { button, expect, test, text, told } from './support';
import { readCode } from '../tools/readCode';
import { findChromium } from '../tools/setup';

const film = join(tmpdir(), `scanner-${process.pid}.y4m`);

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

test.afterAll(() => rmSync(film, { force: true }));

/** Puts a code before the camera, once it can be read. */
const holdUp = (code: Locator) =>
  expect(async () => {
    const shot = await code.screenshot();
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
  expect(cloud.requests({ path: '/device/seriaNo' })).toHaveLength(1);
});

test('the invitation on one phone is scanned from another', async ({ page, openAs }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).tap();
  await text(page, '成员管理').tap();
  await text(page, '添加成员').tap();
  await holdUp(page.getByLabel('邀请二维码'));

  const father = await openAs('13800138005');
  await button(father, '添加').tap();
  await text(father, '扫一扫').tap();
  await text(father, '同意').tap();
  await text(father, '立即加入').tap();
  await told(father, /^加入成功/);
});
