/*
 * Checks that an overlay ignores taps until it has arrived, and again once its button was tapped,
 * while the closing layer still shields the page. Faked timers make the moment of arrival exact.
 */
import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { motion } from '../../config/look';
import { store } from '../../store';
import { Alert } from '../../utils/overlays';
import { OverlayHost } from './OverlayHost';

test('the second half of a double tap reaches neither a new overlay nor the page below it', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  render(
    <Provider store={store}>
      <OverlayHost>screens</OverlayHost>
    </Provider>,
  );
  await act(async () => void Alert.confirm('确认删除?', '删除'));
  const button = screen.getByText('删除');
  // `pointer-events` is inherited, so the button's value also shows a lock set on an element
  // around it.
  const touches = (of: Element = button) => getComputedStyle(of).pointerEvents;
  expect(touches()).toBe('none');
  await act(async () => vi.advanceTimersByTime(motion.enter));
  expect(touches()).toBe('auto');

  await act(async () => button.click());
  expect(touches()).toBe('none');
  expect(touches(button.closest('[aria-hidden=true]')!)).not.toBe('none');
  vi.useRealTimers();
});
