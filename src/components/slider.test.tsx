/*
 * Drives a slider with simulated drags and checks which callbacks run and with which values. The
 * first test changes `refuse` between and during drags; the second breaks a drag off before the
 * finger is lifted.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { store } from '../store';
import { Slider } from './Slider';
import { drag } from './testScreen';

test('a slider may be freed right after it was drawn, and while a finger is on it', async () => {
  const refuse = vi.fn();
  const onSlidingComplete = vi.fn();
  const draw = (isFree: boolean) => (
    <Provider store={store}>
      <Slider
        label="音量"
        width={224}
        refuse={isFree ? undefined : refuse}
        onSlidingComplete={onSlidingComplete}
      />
    </Provider>
  );
  const { rerender } = render(draw(false));
  // The library configures the first gesture a frame later. If that has gone, an uncaught error fails the run.
  rerender(draw(true));
  const slider = screen.getByLabelText('音量');
  await drag(slider, 100);
  expect(onSlidingComplete.mock.calls).toEqual([[50]]);

  rerender(draw(false));
  // This drag begins while `refuse` is set, and the slider is freed before the release. The drag
  // still counts as refused: the number of completed ones stays at the one from before.
  await drag(slider, 50, () => rerender(draw(true)));
  expect(refuse).toHaveBeenCalledOnce();
  expect(onSlidingComplete).toHaveBeenCalledOnce();
});

test('a drag that ends because the page scrolls chooses nothing', async () => {
  const [onValueChange, onSlidingComplete, onCancel] = [vi.fn(), vi.fn(), vi.fn()];
  render(
    <Provider store={store}>
      <Slider label="亮度" width={224} value={20} {...{ onValueChange, onSlidingComplete, onCancel }} />
    </Provider>,
  );
  const slider = screen.getByLabelText('亮度');
  await drag(slider, 100, () => {
    // The 20 from the start plus the 50 that a drag by 100 points adds at this width.
    expect(slider.getAttribute('aria-valuenow')).toBe('70');
    // `drag` still sends its pointer up after this, which mustn't complete anything either.
    fireEvent.pointerCancel(slider, { pointerId: 1, pointerType: 'touch' });
  });
  expect(slider.getAttribute('aria-valuenow')).toBe('20');
  // The return to the old value is reported too, so a caller that followed the drag ends at 20
  // again.
  expect(onValueChange).toHaveBeenLastCalledWith(20);
  expect(onCancel).toHaveBeenCalledOnce();
  expect(onSlidingComplete).not.toHaveBeenCalled();
});
