/*
 * Checks `callCloud` from the answer of a stubbed `fetch` to what the caller gets and what the
 * user sees. The first tests cover how results are fitted to the contract, the next ones how
 * refusals are shown and noted, and the last one answers that outlive their session. Token,
 * overlays and mocks are shared by the whole module, so each test starts by setting up those it
 * relies on.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { CloudKey } from '../contract';
import { eventBus } from '../utils/eventBus';
import { overlayStack, Spinner, Toast } from '../utils/overlays';
import { askAhead, callCloud } from './callCloud';
import { noteRefusal } from './refusals';
import { UserTokenStore } from './userTokenStore';

vi.mock('./refusals');

/**
 * Builds a new `Response` for each request, since a body can be read only once.
 */
const answerWith = (answer: unknown) =>
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(answer)));
const shown = (wanted: string) => overlayStack.get().filter(({ kind, open }) => kind === wanted && open);

// A toast left open by one test would be counted by the next, and the last test leaves another
// token behind.
beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  Toast.close();
  await UserTokenStore.save({ token: 'mine', id: 1 });
});

// Each row has a key, the raw result and the fitted one. In the third, the empty `quantity` and
// the null in `unit` vanish, while '21.5' becomes 21.5 and '1' becomes true. `toEqual` treats an
// undefined field as absent but compares the length of lists, so the rows with gaps do prove that
// these stay.
test.each([
  ['houseInfo', null, undefined],
  ['houseInfo', [], undefined],
  [
    'houseInfo',
    { id: 7, name: 88, temperature: '21.5', quantity: '', unit: { a: null }, alert: {}, hasEnergyPush: '1' },
    { id: 7, name: '88', temperature: 21.5, unit: {}, hasEnergyPush: true },
  ],
  ['houseInfo', { id: {}, name: ['家'], alert: [null, { type: 1 }, '漏水'] }, { alert: [{ type: '1' }] }],
  ['roomFloor', { 0: { floor: 1 } }, undefined],
  ['panelTree', [{ childrens: [{ name: 5, childrens: '' }] }], [{ childrens: [{ name: '5' }] }]],
  ['getTimerTimeAxis', { one: [{ time: 8 }, null], two: {} }, { one: [{ time: '8' }] }],
  // A key of a remote is known by its position, so gaps stay.
  [
    'remoteButtonList',
    { buttonList: [{ btn: 1 }, null, { btn: '3' }] },
    { buttonList: [{ btn: 1 }, undefined, { btn: '3' }] },
  ],
  // A range without an end, and lists that the contract doesn't describe.
  [
    'airQualityChart',
    { data: [{ bad: [30, null] }], points: [1, null, 3], rows: [null, {}] },
    { data: [{ bad: [30, undefined] }], points: [1, undefined, 3], rows: [{}] },
  ],
] as const)('the answer of %s is what the contract says: %j', async (key, result, fitted) => {
  answerWith({ code: 0, result });
  expect(await callCloud<CloudKey>(key, {})).toEqual({ ok: true, result: fitted });
});

// With `raw`, the nulls, the number 800 and the empty `name` all survive. A list where a record is
// due can't be fitted at all, so even then the result is undefined.
test('a result that goes back to the cloud stays as it came, but a list is never taken for a record', async () => {
  const result = { startDate: null, condition: [null, { conditionType: '4', startTime: 800, name: {} }] };
  const ask = () => callCloud('smartDetail', { intelligentId: 1, isRecommand: 0 }, { raw: true });
  answerWith({ code: 0, result });
  expect(await ask()).toEqual({ ok: true, result });
  answerWith({ code: 0, result: ['忙'] });
  expect(await ask()).toEqual({ ok: true });
});

// The code arrives as text but matches the number 1000, given alone or in a list. The silent case
// comes first, since the toast of the second call would still be open.
test('a refusal brings its result, and shows a toast unless the caller expects its code', async () => {
  answerWith({ code: '1000', msg: '设备使用中', result: [{ deviceId: 1, scenes: null }, null] });
  const refusal = { ok: false, code: '1000', msg: '设备使用中', result: [{ deviceId: 1 }] };
  expect(await callCloud('logout', {}, { expected: [-1, 1000] })).toEqual(refusal);
  expect(shown('toast')).toEqual([]);
  expect(await callCloud('logout', {}, { expected: -1 })).toEqual(refusal);
  expect(shown('toast')).toMatchObject([{ options: { text: '设备使用中' } }]);
});

test.each([
  ['what was to be done', 500, {}, 1],
  ['a question', 500, { signal: new AbortController().signal }, 1],
  ['what the caller has an answer to', 500, { expected: 500 }, 0],
  ['a quiet request', 500, { quiet: true }, 0],
  ['what the cloud took too long for', 15, {}, 0],
])('a refusal of %s (%d) lets the lists be loaded anew, or not', async (_, code, options, times) => {
  // The rows share one mock, so the calls of earlier rows must be forgotten before this one is
  // counted.
  vi.mocked(noteRefusal).mockClear();
  answerWith({ code, msg: '场景不存在' });
  await callCloud('delScene', { id: 1 }, options);
  expect(noteRefusal).toHaveBeenCalledTimes(times);
});

test('answers to requests from before a sign-out show nothing and leave the next sign-in alone', async () => {
  const answers: ((answer: unknown) => void)[] = [];
  vi.spyOn(globalThis, 'fetch').mockImplementation(
    () => new Promise((resolve) => answers.push((answer) => resolve(new Response(JSON.stringify(answer))))),
  );
  const old = [callCloud('houseInfo', {}, { spinner: true }), callCloud('homeExtend', {})];
  askAhead('homePage', {});
  // All three requests must be waiting before the sign-out, or they would not belong to the old
  // session. Their order in `answers` is houseInfo, homeExtend, homePage.
  await vi.waitFor(() => expect(answers).toHaveLength(3));
  await UserTokenStore.remove();
  eventBus.emit('logoutNotification');
  await UserTokenStore.save({ token: 'next', id: 2 });
  // This spinner belongs to the new session. The old request with `spinner: true` must not close
  // it when it ends, so exactly one is expected below.
  Spinner.show();
  // The message says that the login has expired, which must not remove the token 'next'. The
  // second answer is a success, yet its caller gets `ok: false` as well.
  answers[0]({ code: 300, msg: '登录已失效' });
  answers[1]({ code: 0, result: {} });
  answers[2]({ code: 5, msg: '忙' });
  expect(await Promise.all(old)).toMatchObject([{ ok: false }, { ok: false }]);
  expect([shown('toast').length, shown('spinner').length]).toEqual([0, 1]);
  expect(await UserTokenStore.get()).toMatchObject({ token: 'next' });
});
