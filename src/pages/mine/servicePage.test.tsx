/*
 * Drives AboutUs with a fake web view that keeps its latest props, so the test can play page
 * changes and errors by calling them directly.
 */
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { open, press } from '../../components/testScreen';
import type { WebPageProps } from '../../native/screen/webPage';
import AboutUs from './AboutUs';

const pop = vi.fn();
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ pop }),
}));
let page: WebPageProps;
vi.mock('../../native/screen/webPage', () => ({
  NativeWebPage(props: WebPageProps) {
    page = props;
    return null;
  },
}));

test('the back arrow goes back inside the web pages, and from the first of them closes the screen', async () => {
  const text = await open(AboutUs, { title: '关于我们', userData: { phone: '138 0&1' } });
  // The phone number has to be escaped: the space in "138 0&1" becomes %20 and the ampersand %26.
  expect(page.source).toMatchObject({ uri: expect.stringMatching(/\/admin\/aboutUs\?id=138%200%261$/) });
  const goBackInside = vi.fn();
  const goOn = (title: string) => act(() => page.onAddress?.('', { title, goBack: goBackInside }));

  // A title that looks like an address must not replace the heading.
  goOn('www.example.com/features');
  expect(text()).toContain('关于我们');
  goOn('功能介绍');
  expect(text()).toContain('功能介绍');
  await press('返回');
  expect([goBackInside, pop].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);

  // After an error the web history no longer counts, so the arrow closes the screen.
  act(() => page.onError?.());
  await press('返回');
  expect([goBackInside, pop].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});
