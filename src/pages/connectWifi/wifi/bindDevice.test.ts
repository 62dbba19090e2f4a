import { beforeEach, expect, test, vi } from 'vitest';
import { bindDevice } from './bindDevice';

/**
 * vi.mock is lifted above the imports, so the state that its factory uses has to be hoisted as
 * well.
 */
const cloud = vi.hoisted(() => ({ asked: 0, answer: (_time: number): object => ({ ok: false, code: 15 }) }));
vi.mock('../../../network/callCloud', () => ({
  callCloud: async () => {
    // The number handed over starts at 1, so `time === 3` means the third question.
    const answer = cloud.answer((cloud.asked += 1));
    await new Promise((resolve) => setTimeout(resolve, 2500));
    return answer;
  },
}));

beforeEach(() => {
  vi.useFakeTimers();
  cloud.asked = 0;
});

async function bind(refusals: number[], ms: number, leaveAfter = Infinity) {
  const screen = new AbortController();
  const end = vi.fn();
  void bindDevice('110', 'A1', { signal: screen.signal, refusals }).then(end);
  // Leaving after 4000 of 20,000 ms runs 4000, aborts, then runs the other 16,000. Without
  // `leaveAfter` the whole time passes in one go.
  await vi.advanceTimersByTimeAsync(Math.min(ms, leaveAfter));
  if (ms > leaveAfter) {
    screen.abort();
    await vi.advanceTimersByTimeAsync(ms - leaveAfter);
  }
  return end;
}

test('a cloud that never answers is asked twenty times, and given up after 63 seconds', async () => {
  cloud.answer = () => ({ ok: false, code: 15 });
  const end = await bind([-1], 62_999);
  // One millisecond before the end all twenty questions are out, but no result has come.
  expect([cloud.asked, end.mock.calls.length]).toEqual([20, 0]);
  await vi.advanceTimersByTimeAsync(1);
  expect(end).toHaveBeenCalledWith({ title: '设备添加失败', message: '设备添加失败，请检查网络后重试。' });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(cloud.asked).toBe(20);
});

test('a refusal outside of `refusals` only means that the device is not online yet', async () => {
  const bound = { deviceId: 7 };
  cloud.answer = (time) => (time === 3 ? { ok: true, result: bound } : { ok: false, code: '1000', msg: '' });
  expect(await bind([-1], 20_000)).toHaveBeenCalledWith({ bound });
  expect(cloud.asked).toBe(3);

  // The cloud sends the code as text, and it still matches the number 1000 in the list.
  cloud.answer = () => ({ ok: false, code: '1000', msg: '已被绑定' });
  expect(await bind([-1, 1000], 20_000)).toHaveBeenCalledWith({ title: '添加设备出错', message: '已被绑定' });
});

test('an answer after the screen was left does nothing', async () => {
  cloud.answer = () => ({ ok: true, result: {} });
  expect(await bind([], 20_000, 4000)).toHaveBeenCalledExactlyOnceWith(undefined);
});
