import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { expect, vi } from 'vitest';
import { readResult } from '../network/answers';
import { callCloud, type CloudAnswer } from '../network/callCloud';
import { lanClient } from '../network/lan';
import { store, userInfoUpdated } from '../store';
import { eventBus } from '../utils/eventBus';
import { overlayStack, Toast } from '../utils/overlays';
import { OverlayHost } from './overlays/OverlayHost';

/** The requests that were sent, and the `answers`: a text refuses, a promise delays, a function gets the body. */
export const cloud = {
  sent: [] as { key: string; body: object }[],
  answers: {} as Record<string, unknown>,
  /** Sent with every accepted answer. */
  msg: '',
};
export const lastCommand = () => cloud.sent.at(-1)?.body;

/** The last toast's text. Toasts themselves may be gone before a slow test looks. */
export const told = () => vi.mocked(Toast.show).mock.lastCall?.[0];

/** Plays the cloud. The test file must mock `callCloud` itself. By default the person is an administrator. */
export function playCloud() {
  store.dispatch(userInfoUpdated({ memberType: 1, isHouseHolder: undefined }));
  Object.assign(cloud, { sent: [], answers: {}, msg: '' });
  vi.spyOn(Toast, 'show').mockClear();
  vi.mocked(callCloud).mockImplementation(async (key, body, { raw } = {}) => {
    cloud.sent.push({ key, body });
    const given = cloud.answers[key];
    const answer: unknown = await (typeof given === 'function' ? given(body) : given);
    // A network error has no code.
    const code = answer === '网络错误' ? undefined : 1;
    const refused: CloudAnswer<unknown> = { ok: false, code, msg: String(answer) };
    const result = readResult(key, answer, raw);
    return (typeof answer === 'string' ? refused : { ok: true, result, msg: cloud.msg }) as never;
  });
}

const Stack = createStackNavigator();

/** Opens a screen. Returns a function that reads its text without spaces. */
export async function open(Screen: ComponentType, params: object) {
  // Overlays of an earlier test could take taps, or add their texts.
  overlayStack.get().forEach((each) => each.close());
  await vi.waitFor(() => expect(overlayStack.get()).toEqual([]));
  const { container } = render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Screen" component={Screen} initialParams={params} />
        </Stack.Navigator>
      </NavigationContainer>
      <OverlayHost>{null}</OverlayHost>
    </Provider>,
  );
  await act(async () => {});
  return () => container.textContent.replace(/\s/g, '');
}

export function openDevice(
  Screen: ComponentType,
  attributeTypeName: string,
  status: object,
  record?: object,
) {
  cloud.answers.getDeviceStatus = { deviceStatus: JSON.stringify(status), ...status };
  return open(Screen, {
    title: '',
    deviceData: { deviceId: 12, deviceName: '', attributeTypeName, ...record },
  });
}

/** Opens a panel in the LAN mode, for device 5 of gateway 1. */
export async function openLocal(Screen: ComponentType, tcpDeviceType: string) {
  let listener: (text: string) => void = () => {};
  vi.spyOn(lanClient, 'onStatus').mockImplementation((_, given) => ((listener = given), () => {}));
  const write = vi.spyOn(lanClient, 'write').mockReturnValue(true);
  const text = await open(Screen, { isTCP: true, tcpDeviceType, tcpDeviceId: '5', tcpOrder: '1' });
  return { text, write, tell: (status: string) => act(() => listener(status)) };
}

export async function press(label: string | RegExp) {
  await act(async () => void fireEvent.click(screen.getByLabelText(label)));
}

/** Taps the last match, because the newest overlay is last. */
export const tap = (words: string) =>
  act(async () => void fireEvent.click(screen.getAllByText(words).at(-1)!));

/** Drags an element to the right by so many points. `onWay` runs before the finger is lifted. */
export async function drag(on: HTMLElement, by: number, onWay?: () => void) {
  // jsdom has neither sizes nor pointer capture.
  const ignore = () => {};
  const capture = { setPointerCapture: ignore, releasePointerCapture: ignore, hasPointerCapture: () => true };
  Object.assign(on, capture, { getBoundingClientRect: () => new DOMRect(0, 0, 999, 999) });
  const finger = (x: number) => ({ pointerId: 1, pointerType: 'touch', clientX: 400 + x, clientY: 9 });
  await act(async () => void fireEvent.pointerDown(on, finger(0)));
  await act(async () => void fireEvent.pointerMove(on, finger(by / 2)));
  await act(async () => void fireEvent.pointerMove(on, finger(by)));
  await act(async () => onWay?.());
  await act(async () => void fireEvent.pointerUp(on, finger(by)));
}

export const push = (deviceId: number | string, attributes: object) =>
  act(() => eventBus.emit('WebsocketDeviceNotification', { type: 'device_data', deviceId, ...attributes }));
