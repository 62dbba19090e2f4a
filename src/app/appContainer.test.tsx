/*
 * Checks the order of events when a sign-out arrives while `startUp` is still pending. The test
 * holds back the answer of `startUp`, sends the sign-out, and then answers with a sign-in that is
 * out of date.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { NotificationKeys } from '../config/constants';
import { store } from '../store';
import { eventBus } from '../utils/eventBus';
import { AppContainer } from './AppContainer';
import { startUp, type FirstScreen } from './startUp';

vi.mock('./startUp', () => ({ startUp: vi.fn(), afterSignOut: vi.fn() }));
// Plain texts stand in for both navigators, so `textContent` tells which one shows.
vi.mock('./navigator', () => ({ LoginControler: () => 'sign-in', MainControler: () => 'tabs' }));

test('a sign-in that expires while the start is decided shows nothing before the advertisement', async () => {
  vi.useFakeTimers();
  let decide!: (first: FirstScreen) => void;
  vi.mocked(startUp).mockReturnValue(new Promise((resolve) => (decide = resolve)));
  const { container } = render(
    <Provider store={store}>
      <AppContainer />
    </Provider>,
  );
  eventBus.emit(NotificationKeys.kLogoutNotification);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(container.textContent).toBe('');

  // `startUp` may have read the phone's store before the sign-out.
  await act(async () => decide({ isLogin: true, ad: { showTime: 5 } }));
  expect(container.textContent).toBe('5 跳过');
  fireEvent.click(screen.getByText('5 跳过'));
  // The sign-out wins, although `startUp` answered `isLogin: true` after it.
  expect(container.textContent).toBe('sign-in');
});
