/*
 * Speaks to the app in a browser whose microphone plays a generated sound file, and checks the
 * answers and the requests sent for them. The file is written before the tests run and removed
 * after them; the process id in its name keeps parallel workers apart. The sound is the same for
 * any command, so `say` first hands the words to `window.phone` and then holds the talk button
 * like a finger.
 */
import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { hum } from '../cloud/pages/spokenAnswers';
import { findChromium } from '../tools/setup';
import { button, expect, test, text, told, touch } from './support';

const voice = join(tmpdir(), `voice-${process.pid}.wav`);

// The first two flags grant the microphone without asking and put a fake device in its place.
// `%noloop` has Chromium play the file once instead of repeating it.
test.use({
  launchOptions: {
    executablePath: findChromium(),
    args: [
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-audio-capture=${voice}%noloop`,
    ],
  },
});

test.beforeAll(() => writeFileSync(voice, hum(20)));
test.afterAll(() => rmSync(voice, { force: true }));

/** Records the sounds that the page plays. */
const listenTo = (page: Page) =>
  page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    const played: string[] = [];
    Object.assign(window, { played });
    // Must be a `function`, since `this` is the element being played. The address is noted at
    // `playing`, when sound has really begun, not when `play` is called, which may still fail.
    HTMLMediaElement.prototype.play = function () {
      this.addEventListener('playing', () => played.push(this.src));
      return play.call(this);
    };
  });

async function say(page: Page, words: string) {
  await page.evaluate((words) => {
    (window as unknown as { phone: { say: (words: string) => void } }).phone.say(words);
  }, words);
  const finger = await touch(button(page, '按住说话'));
  // The holding time counts from here, once the app says that it listens.
  await text(page, '正在聆听...').waitFor();
  // Holds the button for half a second.
  await finger.move(0, 0, 30);
  // 30 steps of 16 ms held the button for at least 480 ms, and `lift` adds 100 ms. A mere tap is
  // turned down as too short, as the first test shows.
  await finger.lift();
}

async function type(page: Page, words: string) {
  await page.getByLabel('指令').fill(words);
  await page.keyboard.press('Enter');
}

test('a lamp is switched by word of mouth, and an answer spoken; the next command reaches one room', async ({
  page,
  cloud,
}) => {
  // Has to come before `goto`, because an init script reaches only pages loaded after it was
  // added.
  await listenTo(page);
  await page.goto('/');
  await button(page, '语音控制').tap();
  await text(page, '同意').tap();
  await say(page, '关闭客厅主灯');
  await text(page, '好的，客厅主灯已关闭。').waitFor();
  await page.waitForFunction(() => (window as unknown as { played: string[] }).played.length === 1);
  await button(page, '停止播放').tap();
  await expect(button(page, '停止播放')).toBeHidden();

  // Tapping an earlier command puts it into the field, to be edited.
  await text(page, '关闭客厅主灯').tap();
  await expect(page.getByLabel('指令')).toHaveValue('关闭客厅主灯');
  await type(page, '控制区域改为二楼');
  await expect(page.getByText('当前控制区域:  2F')).toBeVisible();
  await say(page, '打开客厅主灯');
  // The lamp is on 1F, but the control area is now 2F, so the command finds nothing to switch.
  await text(page, '抱歉，当前控制区域里没有您说的房间或设备。').waitFor();
  expect(cloud.requests({ path: '/qz-speech/speechControl' }).at(-1)!.body).toMatchObject({ floor: '2' });

  await button(page, '按住说话').tap();
  await told(page, '录音错误，或录音时间过短');
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: '设备' }).first().tap();
  // Still 0% from the first command: the one outside the area has left the lamp alone.
  await expect(button(page, '客厅主灯 1F 客厅 0%')).toBeVisible();
  await button(page, '语音控制').tap();
  await expect(page.getByText('当前控制区域:  2F')).toBeVisible();
  // A count of zero would also hold before the page opens, so the area is awaited first. The area
  // outlasts closing the page; the hint for editing earlier commands doesn't.
  await expect(text(page, '轻点以编辑')).toHaveCount(0);
});

test('after losing the microphone while speaking, a person can speak again', async ({ page, cloud }) => {
  await page.addInitScript(() => {
    const { start } = MediaRecorder.prototype;
    let isLost = false;
    MediaRecorder.prototype.start = function () {
      // Starts first and then stops the tracks, since a recorder can't start on a stream that has
      // ended. `isLost` limits this to the first recording after the page loads.
      start.call(this);
      if (!isLost) this.stream.getTracks().forEach((track) => track.stop());
      isLost = true;
    };
  });
  await page.goto('/');
  await button(page, '语音控制').tap();
  await text(page, '同意').tap();
  await say(page, '');
  await text(page, '抱歉，小岫没有听清，请按住话筒再说一次。').waitFor();
  await say(page, '关闭客厅主灯');
  await text(page, '好的，客厅主灯已关闭。').waitFor();
  // The recording that was cut off is sent, too: one request for each try.
  expect(cloud.requests({ path: '/qz-speech/speechControl' })).toHaveLength(2);
});

test('the wake word leads to the voice settings, where it can be switched on', async ({ page }) => {
  await page.goto('/');
  // An event sent before the app listens for it would be lost, so the front screen has to show
  // first.
  await text(page, '观影时光').waitFor();
  await page.evaluate(() => {
    (window as unknown as { phone: { emit: (event: string) => void } }).phone.emit('kEnterVoiceSetting');
  });
  await page.getByRole('switch', { name: '语音唤醒功能' }).tap();
  await expect(page.getByRole('switch', { name: '语音唤醒功能' })).toBeChecked();
  await text(page, '整屋').tap();
  await text(page, '1楼').tap();
  await text(page, '客厅').tap();
  await text(page, '保存').tap();
  await button(page, '语音控制').tap();
  await text(page, '同意').tap();
  // The room chosen for the wake word has become the control area of the voice page.
  await expect(page.getByText('当前控制区域:  1F（ 客厅 ）')).toBeVisible();
});
