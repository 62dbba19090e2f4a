import { beforeEach, expect, test, vi } from 'vitest';
import { overlayStack } from '../utils/overlays';
import { callCloud } from './callCloud';
import { UserTokenStore } from './userTokenStore';

const answerWith = (answer: unknown) =>
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(answer)));
const toasts = () => overlayStack.get().filter(({ kind, open }) => kind === 'toast' && open);

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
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
])('what is not known is left out, in what place it may be: %j', async (result, cleaned) => {
  answerWith({ code: 0, result });
  expect(await callCloud('houseInfo', {})).toEqual({ ok: true, result: cleaned });
});

test('a refusal says what else is affected, and is told unless the caller has an answer to it', async () => {
  answerWith({ code: '1000', msg: '设备使用中', result: [{ deviceId: 1, scenes: null }, null] });
  const refusal = { ok: false, code: '1000', msg: '设备使用中', result: [{ deviceId: 1 }] };
  expect(await callCloud('logout', {}, { expected: [-1, 1000] })).toEqual(refusal);
  expect(toasts()).toEqual([]);
  expect(await callCloud('logout', {}, { expected: -1 })).toEqual(refusal);
  expect(toasts()).toMatchObject([{ options: { text: '设备使用中' } }]);
});
