import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { expect, vi } from 'vitest';
import { fit } from '../network/answers';
import { callCloud, type CloudAnswer } from '../network/callCloud';
import { lanClient } from '../network/lan';
import { results } from '../network/shapes';
import { store, userInfoUpdated } from '../store';
import { eventBus } from '../utils/eventBus';
import { overlayStack, Toast } from '../utils/overlays';
import { OverlayHost } from './overlays/OverlayHost';

/** What a panel asked the cloud for, and what the cloud says to it: a refusal where it is a text, later where it is a promise, and by what was sent where it is a function. */
export const cloud = {
  sent: [] as { key: string; body: object }[],
  answers: {} as Record<string, unknown>,
  /** Comes with every answer that is no refusal. */
  msg: '',
};
export const lastCommand = () => cloud.sent.at(-1)?.body;

/** What the person was told last: on a busy machine a toast is gone before a test looks. */
export const told = () => vi.mocked(Toast.show).mock.lastCall?.[0];

/** The test file itself mocks `callCloud`. Whoever uses the app manages the house, unless a test says otherwise. */
export function playCloud() {
  store.dispatch(userInfoUpdated({ memberType: 1, isHouseHolder: undefined }));
  Object.assign(cloud, { sent: [], answers: {}, msg: '' });
  vi.spyOn(Toast, 'show').mockClear();
  vi.mocked(callCloud).mockImplementation(async (key, body, { keepsNulls } = {}) => {
    cloud.sent.push({ key, body });
    const given = cloud.answers[key];
    const answer: unknown = await (typeof given === 'function' ? given(body) : given);
    // Without a code the cloud was not reached.
    const code = answer === '网络错误' ? undefined : 1;
    const refused: CloudAnswer<unknown> = { ok: false, code, msg: String(answer) };
    const result = fit(answer, results[key], keepsNulls);
    return (typeof answer === 'string' ? refused : { ok: true, result, msg: cloud.msg }) as never;
  });
}

const Stack = createStackNavigator();

/** Answers the texts of the screen, without blanks. */
export async function open(Screen: ComponentType, params: object) {
  // What still leaves would take the taps that are meant for this screen, or stand among its texts.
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

/** Without the cloud, as device 5 of gateway 1. */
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

/** By its words: what opened last lies above the others. */
export const tap = (words: string) =>
  act(async () => void fireEvent.click(screen.getAllByText(words).at(-1)!));

/** A finger on something that follows it to the right, by so many points; `onWay`: what happens before it leaves. */
export async function drag(on: HTMLElement, by: number, onWay?: () => void) {
  // Neither a size nor the capture of a finger exists here.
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
