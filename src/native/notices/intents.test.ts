/*
 * Checks how `emitFromPhone` and `takeIntents` hold back an intent until a screen listens, and
 * when a held intent is dropped. The tests share the module state of `intents`, so each leaves
 * nothing pending and nobody awaiting.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { NotificationKeys } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';
import { emitFromPhone, takeIntents } from './intents';

test('the intent that started the app waits until a screen can carry it out, once', () => {
  const seen = vi.fn();
  eventBus.on(NotificationKeys.kRNShortCutsNotification, ({ type }) => seen(type));
  emitFromPhone(NotificationKeys.kRNShortCutsNotification, { type: 'scene' });
  emitFromPhone(NotificationKeys.kRNShortCutsNotification, { type: 'device' });
  expect(seen).not.toHaveBeenCalled();
  const end = takeIntents();
  emitFromPhone(NotificationKeys.kRNShortCutsNotification, { type: 'excuteScene' });
  end();
  emitFromPhone(NotificationKeys.kRNShortCutsNotification, { type: 'excuteDevice' });
  takeIntents()();
  // "scene" is missing because "device" replaced it while both waited. "excuteDevice" came after
  // `end`, so it waited for the second `takeIntents`.
  expect(seen.mock.calls).toEqual([['device'], ['excuteScene'], ['excuteDevice']]);
});

test.each([
  ['somebody signs out', () => eventBus.emit(NotificationKeys.kLogoutNotification)],
  ['nobody signs in for a while', () => vi.setSystemTime(Date.now() + 60_000)],
])('what waits ends when %s: the next account has another house', (_, pass) => {
  // Only the date is faked: 60 seconds pass at once, beyond the 30 for which an intent keeps.
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const seen = vi.fn();
  onTestFinished(eventBus.on(NotificationKeys.kRNShortCutsNotification, seen));
  emitFromPhone(NotificationKeys.kRNShortCutsNotification, { type: 'excuteScene' });
  pass();
  takeIntents()();
  expect(seen).not.toHaveBeenCalled();
});
