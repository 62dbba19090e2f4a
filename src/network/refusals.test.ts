/*
 * Counts the emitted notifications on a fake clock to pin down how `noteRefusal` paces them.
 */
import { expect, test, vi } from 'vitest';
import { eventBus } from '../utils/eventBus';
import { noteRefusal } from './refusals';

test('the first refusal reloads at once, and ten more within seconds reload only once', () => {
  vi.useFakeTimers();
  const told = vi.fn();
  eventBus.on('RefusedNotification', told);
  noteRefusal();
  expect(told).toHaveBeenCalledTimes(1);
  for (let tap = 0; tap < 10; tap++) {
    vi.advanceTimersByTime(200);
    noteRefusal();
  }
  // At 3 s the timer emits once for all ten taps; at 6 s it finds nothing due and ends the pause.
  vi.advanceTimersByTime(60_000);
  expect(told).toHaveBeenCalledTimes(2);
  noteRefusal();
  expect(told).toHaveBeenCalledTimes(3);
});
