/*
 * Checks which overlays may be open together, how long they stay and what their promises answer.
 * All tests share one overlayStack and run on fake timers, so each must leave the stack empty for
 * the next.
 */
import { Keyboard } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Alert, CustomPicker, dismissOverlays, OVERLAY_EXIT, overlayStack, Spinner, Toast } from './overlays';

beforeEach(() => void vi.useFakeTimers());
// Lets toasts run out and closing overlays leave the stack while the timers are still fake.
afterEach(() => {
  vi.runAllTimers();
  vi.useRealTimers();
});

const open = () => overlayStack.get().filter((each) => each.open);

test('a new toast replaces the old one and stays for its own time', () => {
  Toast.show('一');
  vi.advanceTimersByTime(700);
  Toast.show('二');
  // 二 is now 700 ms old, but 1400 ms have passed since 一, whose timer must not close it.
  vi.advanceTimersByTime(700);
  expect(open()).toMatchObject([{ options: { text: '二' } }]);
  vi.advanceTimersByTime(100 + OVERLAY_EXIT);
  expect(overlayStack.get()).toEqual([]);
});

test('one close hides the spinner however often it was shown', () => {
  Spinner.show();
  Spinner.show();
  expect(open()).toHaveLength(1);
  Spinner.close();
  Spinner.close();
  expect(open()).toEqual([]);
});

test('there is one picker; the one it replaces answers nothing', async () => {
  const first = CustomPicker.open({ columns: [[{ text: '甲', value: 1 }]] });
  const second = CustomPicker.open({ columns: [[{ text: '乙', value: 2 }]] });
  expect(open()).toHaveLength(1);
  CustomPicker.hide();
  // This would wait forever if the replaced picker never settled its promise.
  expect(await Promise.all([first, second])).toEqual([undefined, undefined]);
});

test('the keyboard closes before something opens that it could cover, but not for a toast', () => {
  const openAtClose: number[] = [];
  // Notes how many overlays are open at each call. A toast that closed the keyboard would add an
  // entry, and a picker that opened first would make the count 2.
  const close = vi.spyOn(Keyboard, 'dismiss').mockImplementation(() => void openAtClose.push(open().length));
  Toast.show('一');
  void CustomPicker.open({ columns: [[{ text: '甲', value: 1 }]] });
  close.mockRestore();
  // The toast alone.
  expect(openAtClose).toEqual([1]);
  dismissOverlays();
});

test('an answer counts once; signing out leaves only a toast', async () => {
  const answer = Alert.confirm('确定要执行？', '执行');
  const [alert] = open();
  alert.close(1 as never);
  // A second tap during the closing must not turn the answer into false.
  alert.close(0 as never);
  expect(await answer).toBe(true);

  const pending = Alert.confirm('还在吗？');
  Spinner.show();
  Toast.show('登录已过期');
  dismissOverlays();
  // Dismissing settles the question as refused, so its caller does not hang.
  expect(await pending).toBe(false);
  expect(open()).toMatchObject([{ kind: 'toast' }]);
});
