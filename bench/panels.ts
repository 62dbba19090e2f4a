/*
 * Walks through a list of panels on one slowed phone, and notes for each how soon its control can
 * be touched. Where the control is a slider, it also drags it and notes the longest task and the
 * number of commands that reached the cloud. All panels share the phone, the page and the cloud's
 * log of requests, so each round has to end with a step back, and commands are counted as a
 * difference.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { startCloud, type Cloud } from '../cloud/server';
import { buildWeb } from '../tools/setup';
import {
  open,
  openBrowser,
  signIn,
  takePhone,
  tap,
  usable,
  work,
  type Measurement,
  type Phone,
} from './phone';

/**
 * The names in `way` are tapped in order, and the last one also labels the results. `slides`
 * counts as true when left out, so only a control that is tapped rather than dragged needs to say
 * false.
 */
const panels: { way: string[]; control: string; slides?: boolean }[] = [
  { way: ['客厅主灯'], control: '亮度' },
  { way: ['落地窗帘'], control: '位置' },
  { way: ['主卧空调'], control: '降低温度', slides: false },
  {
    way: ['我的', '设备管理', '有线面板网关', '书房开关面板', '面板配置', '指示灯配置'],
    control: 'R',
  },
];
const commandPaths = ['/device/controlCommon', '/panel/config/save'];

/** Drags a slider to and fro for a second. Returns the number of commands, or infinity if any came before the end. */
async function drag({ page, devTools }: Phone, cloud: Cloud, slider: string) {
  const { x, y, width, height } = (await page.getByLabel(slider, { exact: true }).last().boundingBox())!;
  const touch = (type: 'touchStart' | 'touchMove', part: number) =>
    devTools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: x + width * part, y: y + height / 2 }],
    });
  const commands = () => cloud.requests().filter(({ path }) => commandPaths.includes(path)).length;
  const before = commands();
  await touch('touchStart', 0.5);
  for (let move = 1; move <= 60; move++) {
    // Swings around the middle of the slider and stays between 10% and 90% of its width: move 16
    // is near 0.9, move 47 near 0.1, and the last one ends near 0.39.
    await touch('touchMove', 0.5 + 0.4 * Math.sin(move / 10));
    await sleep(16);
  }
  // Has to be counted before the finger lifts, or the command sent on release would look like an
  // early one.
  const early = commands() - before;
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  // Leaves the command sent on release half a second to reach the cloud before the final count.
  await sleep(500);
  return early ? Infinity : commands() - before;
}

/** Panels on a slow phone: how soon they can be used, and how well sliders follow the finger. */
export async function measure(): Promise<Measurement[]> {
  const cloud = await startCloud({ site: await buildWeb(), quiet: true });
  const browser = await openBrowser();
  const phone = await takePhone(browser);
  const { page } = phone;
  await open(page, cloud.url);
  await signIn(page);
  await tap(page, '设备');
  await phone.slowDown();

  const rows: Measurement[] = [];
  for (const { way, control, slides = true } of panels) {
    for (const name of way) {
      await sleep(1000);
      await tap(page, name);
    }
    const device = way.at(-1);
    // Measures from the last tap of the way, since each tap resets the moment of touch.
    const ms = await usable(page, `//*[@aria-label="${control}"]`);
    rows.push({ what: `${device}: usable`, value: ms, unit: 'ms', limit: 400 });
    await sleep(1000);
    if (slides) {
      let commands = 0;
      // `work` returns only its own figures, so the result of the drag leaves through the outer
      // variable.
      const { longestTask } = await work(page, async () => (commands = await drag(phone, cloud, control)));
      rows.push({
        what: `${device}: longest task under the finger`,
        value: longestTask,
        unit: 'ms',
        limit: 50,
      });
      rows.push({ what: `${device}: commands of a drag`, value: commands, unit: '', limit: 1 });
    }
    await tap(page, '返回');
  }
  await browser.close();
  await cloud.close();
  return rows;
}
