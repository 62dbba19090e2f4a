/*
 * Checks what remains usable after a component throws while it is drawn. The first test goes
 * through `lazyScreen`, whose boundary shows the retry text inside a page; the second goes through
 * `openView` and `OverlayHost`, where the overlay must go away and settle its promise.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { store } from '../store';
import { openView } from '../utils/overlays';
import { lazyScreen } from './lazyScreen';
import { OverlayHost } from '../components/overlays/OverlayHost';
import { useNavigation, type Navigation } from '../navigation/useNavigation';

// React logs each error that a boundary catches.
beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));

function Crashed(): never {
  throw new Error('cannot be drawn');
}

test('a screen that crashed leaves the way back, unless it is the first one', async () => {
  const Stack = createStackNavigator();
  const load = async () => ({ default: Crashed });
  // `First` fills this in while it renders, so the test can push a screen from outside the tree.
  let first!: Navigation;
  const First = () => ((first = useNavigation()), 'first');
  const { unmount } = render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="Home" component={First} />
          <Stack.Screen name="Device" component={lazyScreen(load)} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => first.push('Device'));
  await screen.findByText('页面出错了，点击重试');
  await act(async () => void fireEvent.click(screen.getByLabelText('返回')));
  expect(screen.queryByText('页面出错了，点击重试')).toBeNull();
  // Without this, the queries below would also search the first tree.
  unmount();

  // `loaded` is keyed by `load`, which the first half already ran, so here the screen is drawn,
  // and crashes, at once.
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home" component={lazyScreen(load)} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await screen.findByText('页面出错了，点击重试');
  expect(screen.queryByLabelText('返回')).toBeNull();
});

// In the first case `render` returns an element that throws later, when React draws it; in the
// second `render` itself throws.
test.each([
  ['it draws', () => <Crashed />],
  ['draws it', Crashed],
])('an overlay closes alone when what %s fails', async (_, draw) => {
  render(
    <Provider store={store}>
      <OverlayHost>screens</OverlayHost>
    </Provider>,
  );
  // A value other than `undefined` tells an overlay that answered with nothing from one that never
  // answered.
  let answer: unknown = 'none yet';
  await act(async () => void openView({ render: draw, mustAnswer: true }).then((given) => (answer = given)));
  expect(answer).toBeUndefined();
  expect(screen.getByText('screens')).toBeTruthy();
});
