/*
 * Plays taps, pushed statuses and cloud answers against one device card in a chosen order. Every
 * command to the mocked cloud stays pending until the test answers it through `commands`, which
 * makes the time between request and answer observable. `show` puts one device into a real
 * `RowStore` and returns a way to push statuses to it; `press` taps, and `told` lists what was
 * sent so far. Timers are fake, so a test decides when collected pushes are drawn.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NotificationKeys } from '../../config/constants';
import { callCloud, type CloudAnswer } from '../../network/callCloud';
import type { DeviceRecord } from '../../contract/device/device';
import { store as appStore } from '../../store';
import { eventBus } from '../../utils/eventBus';
import { RowStore, useRow } from '../list/rowStore';
import type { List } from '../list/useCloudList';
import { DeviceCard } from './DeviceCard';
import { useLiveDevices } from './mergeDeviceStatus';

vi.mock('../../navigation/useNavigation', () => ({ useNavigation: () => ({}) }));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));

/** The commands sent to the device; `answer` answers one. */
let commands: { body: object; answer: (ok: boolean) => Promise<void> }[];
beforeEach(() => {
  vi.useFakeTimers();
  commands = [];
  vi.mocked(callCloud).mockImplementation(
    (_, body) =>
      new Promise<CloudAnswer<never>>((resolve) => {
        // Resolves within `act`, so the redraw and any command that follows from the answer are
        // done before the next expectation.
        const answer = (ok: boolean) =>
          act(async () => resolve(ok ? { ok, result: undefined as never } : { ok, msg: '设备忙' }));
        commands.push({ body, answer });
      }),
  );
});
afterEach(() => {
  // Pushes are drawn together, so one may still be waiting.
  vi.runOnlyPendingTimers();
  // Must come after the pending timers have run, since fake timers can't fire once the real ones
  // are back.
  vi.useRealTimers();
});
const told = () => commands.map(({ body }) => body);

function show(device: Partial<DeviceRecord>, columns: 1 | 2 = 2) {
  const store = new RowStore<DeviceRecord>((row) => row.deviceId);
  // An online lamp unless the test says otherwise. The id is the number 7 here but the text '7' in
  // `useRow` and in pushes, as ids come in both forms.
  store.set([{ deviceId: 7, deviceName: '灯', attributeTypeName: 'light', controllerStatus: 1, ...device }]);
  // Wires the card as a list would: pushes change the store, and the store redraws the row.
  // Without a row, nothing is drawn.
  function Card() {
    useLiveDevices({ store, reload() {} } as List<DeviceRecord>);
    const row = useRow(store, '7');
    return row && <DeviceCard device={row} store={store} columns={columns} />;
  }
  const { container } = render(
    <Provider store={appStore}>
      <Card />
    </Provider>,
  );
  const push = (fields: object) =>
    act(() =>
      eventBus.emit(NotificationKeys.kWebsocketDeviceNotification, {
        type: 'device_data',
        deviceId: '7',
        ...fields,
      }),
    );
  return { push, store, text: () => container.textContent };
}

const press = (name: string, role = 'button') => act(async () => screen.getByRole(role, { name }).click());
const isOn = () => screen.getByRole('switch').getAttribute('aria-checked') === 'true';

test('a switch shows the requested state until the answer, then the real one', async () => {
  const { push } = show({ itemType: 'switch', status: 1 });
  await press('灯', 'switch');
  // The device still reports its old state while the command is on its way. The card must keep
  // showing the requested one.
  push({ status: 1, OnLine: 1 });
  expect(isOn()).toBe(false);
  // A refusal drops the request, so the reported state 1 shows again.
  await commands[0].answer(false);
  expect(isOn()).toBe(true);

  // The card shows on, so three taps ask for off, on and off. The first is sent at once; the
  // others wait for its answer, and only the last of them is sent. That makes two commands here,
  // and three with the refused one.
  await press('灯', 'switch');
  await press('灯', 'switch');
  await press('灯', 'switch');
  expect(isOn()).toBe(false);
  await commands[1].answer(true);
  expect(isOn()).toBe(false);
  await commands[2].answer(true);
  expect(isOn()).toBe(false);
  expect(told()).toEqual([
    { id: 7, status: 0 },
    { id: 7, status: 0 },
    { id: 7, status: 0 },
  ]);
});

test('the last tap counts, even if the list has other devices by then', async () => {
  const { store } = show({ itemType: 'switch', status: 0 });
  await press('灯', 'switch');
  await press('灯', 'switch');
  // The second tap is still waiting when its row disappears. It must be sent all the same, or the
  // lamp would stay on.
  act(() => store.set([]));
  await commands[0].answer(true);
  expect(told().at(-1)).toEqual({ id: 7, status: 0 });
});

test('steps of a temperature add up before the answer, and stop at the device’s limit', async () => {
  const { push, text } = show({
    itemType: 'number',
    attributeTypeName: 'air-condition',
    status: 1,
    value: '26.5',
    unit: '℃',
  });
  // Steps start from the whole part of 26.5: 27 is sent at once, 28 is replaced while waiting, and
  // 29 follows after the first answer.
  for (let i = 0; i < 3; i++) await press('灯调高');
  expect(text()).toContain('29℃');
  await commands[0].answer(true);
  expect(text()).toContain('29℃');
  // The device settles at 28 although 29 was requested. Once the last command is answered, its
  // report wins.
  push({ temperature: 28 });
  await commands[1].answer(true);
  expect(told()).toEqual([
    { id: 7, value: 27 },
    { id: 7, value: 29 },
  ]);
  expect(text()).toContain('28℃');

  // At its limit the device reports the same temperature as before.
  await press('灯调高');
  // Requested is 29, reported is 28, which the row already holds. The report changes nothing in
  // the row but must still end the display of 29.
  push({ temperature: 28 });
  await commands[2].answer(true);
  expect(text()).toContain('28℃');
});

test('a command outweighs an older answer about the list', async () => {
  const { store, text } = show({ itemType: 'number', status: 1, value: 26 });
  // Marks the moment at which the list is asked for. The command comes later, so the 20 in the
  // list's answer is out of date and 27 stays.
  act(() => store.ask());
  await press('灯调高');
  act(() => store.set([{ ...store.get(7)!, value: 20 }]));
  await commands[0].answer(true);
  expect(text()).toContain('27');
});

// Unlike switches and levels, equal steps must not be merged: two taps mean two songs.
test('each step to the next song counts', async () => {
  show({ itemType: 'media', status: 1 });
  await press('灯下一首');
  await press('灯下一首');
  await commands[0].answer(true);
  await commands[1].answer(true);
  expect(told()).toEqual([
    { id: 7, value: 2 },
    { id: 7, value: 2 },
  ]);
});

test('the slider of a row closes only once the device is off', async () => {
  show({ itemType: 'slider', value: 60 }, 1);
  await press('灯', 'switch');
  // Refused, so the row keeps its switch on and its slider at 60.
  await commands[0].answer(false);
  expect(isOn()).toBe(true);
  expect(screen.getByRole('slider').getAttribute('aria-valuenow')).toBe('60');

  await press('灯', 'switch');
  await commands[1].answer(true);
  expect(screen.queryByRole('slider')).toBeNull();
  // Switching on only opens the slider. No third command is sent, as no level has been chosen yet.
  await press('灯', 'switch');
  expect(screen.getByRole('slider')).toBeTruthy();
  expect(told()).toEqual([
    { id: 7, value: 0 },
    { id: 7, value: 0 },
  ]);
});

test('the switch of a dimmable row follows its lamp, and the slider stays while it is used', async () => {
  const { push } = show({ itemType: 'slider', value: 0 }, 1);
  const somebodySets = async (value: number) => {
    // The value arrives as JSON text, of which the card shows the first value: `{"value":80}`
    // gives 80.
    push({ value: `{"value":${value}}` });
    await act(() => vi.advanceTimersByTimeAsync(400));
  };
  expect(isOn()).toBe(false);
  await somebodySets(80);
  expect(isOn()).toBe(true);
  await somebodySets(0);
  expect([isOn(), screen.queryByRole('slider')]).toEqual([false, null]);

  await somebodySets(80);
  // Home moves the slider to 0. A pushed 0 removed the slider above, but a 0 set by hand must
  // leave it in place, or it would vanish under the finger.
  fireEvent.keyDown(screen.getByRole('slider'), { key: 'Home' });
  await act(() => vi.advanceTimersByTimeAsync(1000));
  await commands[0].answer(true);
  expect(screen.getByRole('slider').getAttribute('aria-valuenow')).toBe('0');
});

// The opposite of the lamp in the first test, which shows the requested state at once.
test('a circuit is shown as off only after the cloud has confirmed it', async () => {
  show({ itemType: 'switch', attributeTypeName: 'relay-1p', status: 1 });
  await press('灯', 'switch');
  expect(isOn()).toBe(true);
  await commands[0].answer(true);
  expect(isOn()).toBe(false);
});

const room = { floor: 1, floorText: '1F', roomName: '客厅' };
/**
 * Each case has a name, the device's fields and the whole text of the card, starting with the
 * device's name. The text '0' needs its own case because it is truthy, unlike the number 0.
 */
const cases: [string, Partial<DeviceRecord>, string][] = [
  ['offline goes before locked', { controllerStatus: 0, islock: true }, '灯离线'],
  ['offline, as a text', { controllerStatus: '0' as never }, '灯离线'],
  ['no control of what is locked', { islock: true, itemType: 'label', statusText: '开' }, '灯'],
  [
    'off is 0, whatever it was',
    { ...room, itemType: 'switch', status: 0, value: 35, unit: '%' },
    '灯1F  客厅0%',
  ],
  ['a song has no value', { itemType: 'media', value: 2 }, '灯'],
  ['a light that only reports', { attributeTypeName: 'relay-light-read', status: 1 }, '灯已打开'],
  ['readings', { itemType: 'sensor', deviceStatus: '{"temperature":24.6}' }, '灯24.6'],
  ['readings that never came', { itemType: 'sensor' }, '灯--'],
];
test.each(cases)('a card says it: %s', (_, device, words) => {
  expect(show(device).text()).toBe(words);
});
