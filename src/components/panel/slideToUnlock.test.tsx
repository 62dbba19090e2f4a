/*
 * Drags the slider by parts of `travel` and checks what onSlide is asked for. Each test wraps it
 * in a Door that holds isOpen and hands out its setter as `tell`, to change the door from outside.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { SlideToUnlock, travel } from './SlideToUnlock';
import { drag, open } from '../testScreen';

test('a door opens and closes after half of the way, as seen from where the finger began', async () => {
  const asked = vi.fn();
  let tell: (isOpen: boolean) => void;
  await open(function Door() {
    const [isOpen, setOpen] = useState(false);
    tell = setOpen;
    return <SlideToUnlock isOpen={isOpen} onSlide={(to) => (asked(to), setOpen(to))} />;
  }, {});
  // Returns what this drag asked for, or undefined if it asked for nothing. Clearing the mock
  // first keeps an earlier drag's answer out.
  const slide = async (by: number, onWay?: () => void) => {
    asked.mockClear();
    await drag(screen.getByRole('slider'), by, onWay);
    return asked.mock.lastCall?.[0];
  };
  expect(await slide(travel / 2 - 1)).toBeUndefined();
  expect(await slide(travel / 2)).toBe(true);
  expect(await slide(1 - travel / 2)).toBeUndefined();
  // The door is already open, so a further slide the same way asks for nothing.
  expect(await slide(travel)).toBeUndefined();
  expect(await slide(-travel / 2)).toBe(false);
  // Somebody opens the door from inside during the drag.
  expect(await slide(20, () => tell(true))).toBeUndefined();
  expect(await slide(-travel)).toBe(false);
});

test('a lock that locks itself is only opened, and a slide that came to nothing leaves no trace', async () => {
  const asked = vi.fn();
  let tell: (isOpen: boolean) => void = () => {};
  await open(function Door() {
    const [isOpen, setOpen] = useState(false);
    tell = setOpen;
    return <SlideToUnlock isOpen={isOpen} opensOnly onSlide={asked} />;
  }, {});
  const slider = screen.getByRole('slider');
  await drag(slider, travel);
  await drag(slider, travel / 2 - 1);
  // The handler doesn't change isOpen here, so the door was still closed for the second, too short
  // drag.
  expect(asked.mock.calls).toEqual([[true]]);
  act(() => tell(true));
  await drag(slider, -travel);
  fireEvent.keyDown(slider, { key: 'ArrowLeft' });
  expect(asked).toHaveBeenCalledTimes(1);
});
