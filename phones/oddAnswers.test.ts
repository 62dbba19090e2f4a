import { afterAll, beforeAll, inject, test } from 'vitest';
import { paramsFor } from '../bench/params';
import type { Alteration } from '../cloud/garble';
import { allHandlers } from '../cloud/handlers';
import { startCloud, type Cloud } from '../cloud/server';
import { signIn } from '../cloud/signIn';
import { NetUrls } from '../src/config/netUrls';
import { screensIn } from '../src/app/screens';
import { allTabs } from '../src/navigation/routes';
import { takePhone } from './phone';

const names = new Set(allTabs.flatMap(screensIn));

/** Both platforms read answers with the same code, so each tests another kind of garbling. */
const garble = ({ android: 'swapped', ios: 'types' } as const)[inject('platform')];

let cloud: Cloud;
let phone: ReturnType<typeof takePhone>;
beforeAll(async () => {
  cloud = await startCloud({ quiet: true });
  phone = takePhone(inject('build'), inject('platform'), cloud.url);
  phone.start(await signIn(cloud.url, '13800138000'));
  await phone.sees('回家模式');
  // Only a tab that has been drawn can open its screens, so each is awaited before the next is tapped.
  for (const [tab, words] of [
    ['房间', '玄关'],
    ['智能', '有人经过时楼梯踏步灯慢慢亮起'],
    ['我的', '账号管理'],
  ]) {
    await phone.tap(tab);
    await phone.sees(words);
  }
  // Except for the app version: a garbled one could look newer, and the update dialog would cover everything.
  const { [NetUrls.appVersion]: _, ...others } = allHandlers;
  for (const path of Object.keys(others)) cloud.alter({ path, garble, times: Infinity } as Alteration);
});
afterAll(() => cloud.close());

// Passes the cloud's time, so that no test waits while a gateway searches.
const haste = setInterval(() => cloud?.pass({ ms: 10_000 }), 1000);
afterAll(() => clearInterval(haste));

test.each([...names])(`%s stands when answers have ${garble}`, async (name) => {
  await phone.visit(name, paramsFor(name));
});
