/*
 * Renders the scroll container with `isAsking` set from outside, first without a pull and then
 * after one, and looks for a progress bar each time.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { store } from '../store';
import { PullScroll } from './PullScroll';
import { Text } from './Text';

test('the refresh indicator shows after a pull, not when the page reloads by itself', async () => {
  // `rerender` is declared further down; that works because `onPull` runs only after the first
  // render has returned.
  const page = (isAsking: boolean) => (
    <Provider store={store}>
      <PullScroll onPull={() => rerender(page(true))} isAsking={isAsking}>
        <Text>内容</Text>
      </PullScroll>
    </Provider>
  );
  const { rerender } = render(page(false));
  const isMoved = () => screen.queryByRole('progressbar') !== null;
  rerender(page(true));
  expect(isMoved()).toBe(false);
  rerender(page(false));

  const finger = (pageY: number) => {
    const place = [{ pageX: 0, pageY }];
    return { touches: place, changedTouches: place };
  };
  const content = screen.getByText('内容');
  fireEvent.touchStart(content, finger(0));
  fireEvent.touchMove(content, finger(200));
  // The asynchronous `act` lets the updates that follow the release settle before the progress bar
  // is looked for.
  await act(async () => void fireEvent.touchEnd(content, finger(200)));
  expect(isMoved()).toBe(true);
  rerender(page(false));
  expect(isMoved()).toBe(false);
});
