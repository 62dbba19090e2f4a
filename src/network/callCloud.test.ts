import { beforeEach, expect, test, vi } from 'vitest';
import { eventBus } from '../utils/eventBus';
import { overlayStack, Spinner, Toast } from '../utils/overlays';
import { askAhead, callCloud } from './callCloud';
import { UserTokenStore } from './userTokenStore';

const answerWith = (answer: unknown) =>
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(answer)));
const shown = (wanted: string) => overlayStack.get().filter(({ kind, open }) => kind === wanted && open);

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  Toast.close();
  await UserTokenStore.save({ token: 'mine', id: 1 });
});

test.each([
  [null, undefined],
  [
    { name: '灯', unit: null, alert: [null], rooms: [{ floor: null }, null] },
    { name: '灯', alert: [], rooms: [{}] },
  ],
  [
    { points: [1, null, 3], ids: ['a', null] },
    { points: [1, null, 3], ids: ['a', null] },
  ],
  [
    { idIconOn: 3, dayIconOn: 3, devices: [{ img: {}, nightIcon: 'a.png' }], roomList: { length: 1 } },
    { idIconOn: 3, devices: [{ nightIcon: 'a.png' }] },
  ],
  [
    [{ room: {}, execute: '' }, { room: [{}] }, { room: '客厅' }],
    [{}, { room: [{}] }, { room: '客厅' }],
  ],
])('what is not known is left out, in what place it may be: %j', async (result, cleaned) => {
  answerWith({ code: 0, result });
  expect(await callCloud('houseInfo', {})).toEqual({ ok: true, result: cleaned });
});

test('what comes in place of a list is none', async () => {
  answerWith({ code: 0, result: { 0: { id: 1 } } });
  expect(await callCloud('roomFloor', {})).toEqual({ ok: true, result: undefined });
});

test('a refusal says what else is affected, and is told unless the caller has an answer to it', async () => {
  answerWith({ code: '1000', msg: '设备使用中', result: [{ deviceId: 1, scenes: null }, null] });
  const refusal = { ok: false, code: '1000', msg: '设备使用中', result: [{ deviceId: 1 }] };
  expect(await callCloud('logout', {}, { expected: [-1, 1000] })).toEqual(refusal);
  expect(shown('toast')).toEqual([]);
  expect(await callCloud('logout', {}, { expected: -1 })).toEqual(refusal);
  expect(shown('toast')).toMatchObject([{ options: { text: '设备使用中' } }]);
});

test('what was asked before a sign-out says nothing after it, and leaves the next one alone', async () => {
  const answers: ((answer: unknown) => void)[] = [];
  vi.spyOn(globalThis, 'fetch').mockImplementation(
    () => new Promise((resolve) => answers.push((answer) => resolve(new Response(JSON.stringify(answer))))),
  );
  const old = [callCloud('houseInfo', {}, { spinner: true }), callCloud('homeExtend', {})];
  askAhead('homePage', {});
  await vi.waitFor(() => expect(answers).toHaveLength(3));
  await UserTokenStore.remove();
  eventBus.emit('logoutNotification');
  await UserTokenStore.save({ token: 'next', id: 2 });
  Spinner.show();
  answers[0]({ code: 300, msg: '登录已失效' });
  answers[1]({ code: 0, result: {} });
  answers[2]({ code: 5, msg: '忙' });
  expect(await Promise.all(old)).toMatchObject([{ ok: false }, { ok: false }]);
  expect([shown('toast').length, shown('spinner').length]).toEqual([0, 1]);
  expect(await UserTokenStore.get()).toMatchObject({ token: 'next' });
});
