/*
 * Adds two new devices over Wi-Fi, each starting with chooseType and passing through a hotspot
 * joined with joinHotspot. The lamp takes that way from the start and then gets a room and a name.
 * The gateway first fails at one-key setup and is led over to the hotspot. Waiting times are
 * skipped by moving the cloud's clock, after the app has shown that it is waiting.
 */
import type { Page } from '@playwright/test';
import { button, expect, test, text, told } from './support';

/**
 * Loads the app afresh and walks to the setup page of one device type. The category has to be the
 * tab that holds the type, or its button won't be found.
 */
async function chooseType(page: Page, category: string, type: string) {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '设备管理').click();
  await button(page, '添加').click();
  await text(page, 'WIFI配网').click();
  await page.getByRole('tab', { name: category }).click();
  await button(page, type).click();
}

/** Joins the device's hotspot in the phone's own settings. */
async function joinHotspot(page: Page, name: string) {
  await button(page, '去设置').click();
  await button(page, name).click();
  await button(page, '下一步').click();
}

test('a new lamp gets the Wi-Fi over its own hotspot, a room and a name, and stands in its panel', async ({
  page,
  cloud,
}) => {
  await chooseType(page, '照明', '智能灯');
  await page.getByRole('tab', { name: 'AP配网' }).click();
  // Tried without the tick on purpose: the app must ask for it and stay on this step.
  await button(page, '下一步').click();
  await told(page, '请先确认上述操作。');
  await page.getByRole('checkbox', { name: '已确认上述操作' }).click();
  await button(page, '下一步').click();

  await page.getByLabel('WiFi密码').fill('home1234');
  await button(page, '下一步').click();
  await joinHotspot(page, 'APQZ_240117');
  await expect(text(page, '手机连接设备成功')).toBeVisible();
  // The cloud hears of the new lamp after a few seconds.
  cloud.pass({ ms: 5000 });
  await told(page, '设备添加成功。');

  await text(page, '影音室').click();
  await button(page, '下一步').click();
  await page.getByLabel('设备名称').fill('阅读灯');
  await button(page, '下一步').click();
  await expect(page.getByRole('heading', { name: '阅读灯' })).toBeVisible();
  await button(page, '返回').click();
  // One step back from the new panel leads to the device list, not into the finished setup steps.
  await expect(page.getByRole('heading', { name: '设备管理' })).toBeVisible();
});

test('a gateway that one-key setup doesn’t find is added through its hotspot, and its settings open', async ({
  page,
  cloud,
}) => {
  await chooseType(page, '网关', 'Wi-Fi网关');
  await page.getByRole('checkbox', { name: '已确认上述操作' }).click();
  await button(page, '下一步').click();
  // With this password the attempt ends in 配网失败; the second round uses the one that worked for the
  // lamp.
  await page.getByLabel('WiFi密码').fill('wrong');
  await button(page, '一键配网').click();
  // Awaited before the clock moves, so that the five seconds count for a setup that is already
  // running.
  await expect(text(page, '手机连接设备中...')).toBeVisible();
  cloud.pass({ ms: 5000 });
  await expect(text(page, '配网失败')).toBeVisible();
  await button(page, 'AP配网').click();

  // The button must have chosen the hotspot tab itself, as the test doesn't click it.
  await expect(page.getByRole('tab', { name: 'AP配网', selected: true })).toBeVisible();
  await button(page, '下一步').click();
  await page.getByLabel('WiFi密码').fill('home1234');
  await button(page, '下一步').click();
  await joinHotspot(page, 'APQZ_240308');
  await expect(text(page, '手机连接设备成功')).toBeVisible();
  cloud.pass({ ms: 5000 });
  await told(page, '设备添加成功。');
  await expect(text(page, '恢复出厂设置')).toBeVisible();
  await button(page, '返回').click();
  // The settings opened first, and the gateway's own panel lies beneath them.
  await expect(page.getByRole('heading', { name: 'Wi-Fi网关' })).toBeVisible();
});
