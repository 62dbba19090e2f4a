/*
 * Clicks a `Touchable` and a pressable `Text` and checks that both call `onPress` without
 * arguments.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { store } from '../store';
import { Text } from './Text';
import { Touchable } from './Touchable';

test('`onPress` gets no event, which `pop` would take for a number of screens', () => {
  const heard = vi.fn();
  render(
    <Provider store={store}>
      <Touchable label="button" onPress={heard} />
      <Text onPress={heard}>text</Text>
    </Provider>,
  );
  fireEvent.click(screen.getByLabelText('button'));
  fireEvent.click(screen.getByText('text'));
  // Compares the argument lists, because a mere count of calls wouldn't notice an event that is
  // passed along.
  expect(heard.mock.calls).toEqual([[], []]);
});
