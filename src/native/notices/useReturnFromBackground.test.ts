/*
 * Feeds sequences of app states to the hook and counts the calls of `onReturn`. Passing through
 * "inactive" alone counts only with `orDialog`, while "background" counts even if "inactive"
 * follows it.
 */
import { renderHook } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';
import { expect, test, vi } from 'vitest';
import { useReturnFromBackground } from './useReturnFromBackground';

test.each<[string, AppStateStatus[], number, orDialog?: boolean]>([
  ['a dialog of the system', ['inactive', 'active'], 0],
  ['a dialog that may have allowed something', ['inactive', 'active'], 1, true],
  ['an iPhone in the background', ['inactive', 'background', 'inactive', 'active'], 1],
  ['an Android phone in the background, twice', ['background', 'active', 'background', 'active'], 2],
])('%s', (_, states, returns, orDialog) => {
  const listen = vi.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: () => {} } as never);
  const onReturn = vi.fn();
  renderHook(() => useReturnFromBackground(onReturn, { orDialog }));
  // The spy keeps the handler that the hook registered, so the test can play the state changes
  // itself.
  const [, tell] = listen.mock.lastCall!;
  states.forEach((state) => tell(state as never));
  expect(onReturn).toHaveBeenCalledTimes(returns);
  listen.mockRestore();
});
