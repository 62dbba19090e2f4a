/*
 * Checks that a scroll event reports no page while the pager has no width, and that the page is
 * reported once the width returns.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Pager } from './Pager';

test('a page stays chosen while another screen covers it', async () => {
  const onChange = vi.fn();
  const { container } = render(
    <Pager page={1} onChange={onChange}>
      <br />
      <br />
    </Pager>,
  );
  const strip = container.firstElementChild as HTMLElement;
  const size = vi.spyOn(strip, 'offsetWidth', 'get').mockReturnValue(0);
  fireEvent.scroll(strip);
  expect(onChange).not.toHaveBeenCalled();
  // No second scroll event follows, so the pager must look again by itself.
  size.mockReturnValue(375);
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledExactlyOnceWith(0));
});
