/*
 * Renders a small fan panel and checks what it shows while answers, pushes and gateway replies
 * arrive in different orders. The mocked callCloud puts each request into `asked` with a function
 * that answers it, so the tests decide when and in which order requests end. open() mounts the
 * panel, and the component hands its state out through `panel`, by which the tests send and
 * preview values. With the cloud, asked[0] is the status request made on opening, and commands
 * follow it in the same list. A test that needs another `spec` sets it before open(), since the
 * component reads it while rendering.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { callCloud, type CloudAnswer } from '../../network/callCloud';
import { lanClient } from '../../network/lan';
import { store } from '../../store';
import { eventBus } from '../../utils/eventBus';
import { overlayStack } from '../../utils/overlays';
import { Text } from '../Text';
import { flag, whole } from './fields';
import { lanValue } from './lanText';
import { Panel } from './Panel';
import { Reported } from './Reported';
import { usePanel, type Panel as PanelState, type PanelSpec } from './usePanel';

// Vitest hoists this above the imports, so the panel's modules get the mock too. beforeEach gives
// it its behavior.
vi.mock('../../network/callCloud');

interface Fan {
  speed: number;
  on: boolean;
}
/**
 * A speed above 3 is read as 3. The codes take the place of the attributes' names in commands to
 * the gateway, and a gateway's text such as "x_2" is read as speed 2.
 */
const fan: PanelSpec<Fan> = {
  fields: { speed: whole('fan_speed', { max: 3 }), on: flag('power') },
  lan: { codes: { fan_speed: 3, power: 0 }, read: lanValue('fan_speed') },
};

/**
 * Requests of all kinds in the order in which they were made, so an index counts statuses and
 * commands together.
 */
let asked: { key: string; body: object; answer: (answer: CloudAnswer<unknown>) => Promise<void> }[];
/**
 * Replaced at each render. Read it anew after every step, as an older object has the state of its
 * own render.
 */
let panel: PanelState<Fan>;
let spec = fan;

beforeEach(() => {
  asked = [];
  spec = fan;
  // The promise stays open until the test calls `answer`, and act() lets React apply the result
  // before the next expectation.
  vi.mocked(callCloud).mockImplementation(
    (key, body) =>
      new Promise((resolve) =>
        asked.push({ key, body, answer: (answer) => act(async () => resolve(answer as never)) }),
      ),
  );
});

const Stack = createStackNavigator();

function open(params: object = { title: '新风', deviceData: { deviceId: 12, deviceName: '新风' } }) {
  function Fan() {
    panel = usePanel(spec);
    return (
      <Panel panel={panel}>
        <Reported>
          <Text>{`${panel.state.on ? '开' : '关'}${panel.state.speed}`}</Text>
        </Reported>
      </Panel>
    );
  }
  return render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Fan" component={Fan} initialParams={params} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
}

/**
 * The digit in the pattern keeps other texts with these characters out. 关2 means off with speed 2:
 * the speed is shown even while the fan is off.
 */
const shown = () => screen.getByText(/^[开关]\d/).textContent;
const status = (attributes: object) => ({
  ok: true as const,
  result: { deviceStatus: JSON.stringify(attributes) },
});
/**
 * The message is spread last, so that a test can replace the deviceId, for another device or for
 * the same one as text.
 */
const push = (message: object) =>
  act(() => eventBus.emit('WebsocketDeviceNotification', { type: 'device_data', deviceId: 12, ...message }));

test('status and pushes change only what they carry', async () => {
  open();
  await asked[0].answer(status({ fan_speed: '2', power: 1 }));
  expect(shown()).toBe('开2');
  push({ deviceId: '12', power: '0' });
  push({ deviceId: 13, fan_speed: 1 });
  // parseInt gives NaN for this, so the field reads undefined and the speed stays 2. The 9 below
  // is a valid number and becomes the maximum, 3.
  push({ fan_speed: 'fast' });
  expect(shown()).toBe('关2');
  push({ fan_speed: 9 });
  expect(shown()).toBe('关3');
});

test('a status that cannot be read says so and changes nothing', async () => {
  open();
  await asked[0].answer({ ok: true, result: { deviceStatus: '{"fan_speed":' } });
  expect(shown()).toBe('关0');
  screen.getByText(/点击重试/);
  expect(overlayStack.get().at(-1)).toMatchObject({ options: { text: '数据异常' } });
});

// The device begins at 1. Commands are answered by their number, and each step ends with what is shown then.
test.each<[what: string, steps: string, waits?: boolean]>([
  ['an old value, repeated while the device works', 'ask 3 → 3, push 1 → 3, refuse 1 → 1'],
  ['answers in the wrong order', 'ask 2 → 2, ask 3 → 3, accept 2 → 3, accept 1 → 3'],
  ['a refusal that overtakes an earlier answer', 'ask 2 → 2, ask 3 → 3, refuse 2 → 2, accept 1 → 2'],
  ['the first of two commands, done and told', 'ask 2 → 2, ask 3 → 3, push 2 → 3, push 3 → 3, refuse 2 → 3'],
  ["somebody else's later word", 'ask 3 → 3, push 2 → 2, accept 1 → 2'],
  ['a status from before the command', 'return → 1, ask 3 → 3, accept 1 → 3, status 1 → 3, push 1 → 1'],
  ['a status from before a push', 'return → 1, push 2 → 2, status 1 → 2'],
  ['a change that waits, taken back at once', 'ask 2 → 1, ask 3 → 1, accept 1 → 2, accept 2 → 3', true],
  ['the same in the wrong order', 'ask 2 → 1, ask 3 → 1, accept 2 → 3, accept 1 → 3', true],
  [
    'the same where the device tells first',
    'ask 2 → 1, ask 3 → 1, push 2 → 2, push 3 → 3, accept 1 → 3',
    true,
  ],
])('%s: %s', async (_, steps, waits) => {
  // With `waits`, a sent value isn't shown until an answer or a push confirms it, which is why
  // "ask 2" still ends with 1 in those rows.
  spec = { ...fan, waits };
  open();
  await asked[0].answer(status({ fan_speed: 1 }));
  // Counts among requests with the same key. Commands are numbered from 1 in the steps, hence the
  // subtraction below. Status 0 is already answered on opening, so `status` answers number 1,
  // which exists only after a `return`.
  const answer = (key: string, order: number, given: CloudAnswer<unknown>) =>
    asked.filter((each) => each.key === key)[order].answer(given);
  const acts: Record<string, (value: number) => unknown> = {
    ask: (speed) => act(() => void panel.send({ speed })),
    push: (speed) => push({ fan_speed: speed }),
    accept: (command) => answer('controlCommon', command - 1, { ok: true, result: undefined }),
    refuse: (command) => answer('controlCommon', command - 1, { ok: false, msg: '设备忙' }),
    return: () => act(() => eventBus.emit('PushMissedNotification')),
    status: (speed) => answer('getDeviceStatus', 1, status({ fan_speed: speed })),
  };
  for (const step of steps.split(', ')) {
    // "ask 3 → 3" gives the act, its number and the expected speed. "return → 1" has no number, so
    // its value is "", which becomes 0 and is ignored.
    const [, name, value, expected] = /^(\w+) ?(\d?) → (\d)$/.exec(step)!;
    await acts[name](Number(value));
    // The step is part of both sides so that a failure names it. No step sends the power, so the
    // fan stays off.
    expect([step, shown()]).toEqual([step, `关${expected}`]);
  }
});

test('a failed status can be loaded again, and only the latest request counts', async () => {
  open();
  await asked[0].answer({ ok: false, msg: '网络错误' });
  fireEvent.click(screen.getByText('状态获取失败，点击重试'));
  expect(vi.mocked(callCloud).mock.lastCall?.[2]?.quiet, 'whoever asks again hears why it fails').toBe(false);
  expect(screen.queryByText(/状态获取失败/)).toBeNull();
  act(() => eventBus.emit('PushMissedNotification'));
  await asked[2].answer(status({ fan_speed: 2 }));
  // This request is older than the one just answered, so its failure must bring back neither the
  // old speed nor the message.
  await asked[1].answer({ ok: false, msg: '网络错误' });
  expect(shown()).toBe('关2');
  expect(screen.queryByText(/状态获取失败/)).toBeNull();
});

test('nobody is asked to load a status again that has become known meanwhile', async () => {
  open();
  const isAsked = () => screen.queryByText(/点击重试/) !== null;
  const fail = (request: number) => asked[request].answer({ ok: false, msg: '网络错误' });
  const lose = () => act(() => eventBus.emit('PushMissedNotification'));
  await fail(0);
  act(() => void panel.send({ speed: 1 }));
  await fail(1);
  expect(isAsked(), 'after a refused command').toBe(true);
  act(() => void panel.send({ speed: 1 }));
  await asked[2].answer({ ok: true, result: undefined });
  expect(isAsked(), 'after a command').toBe(false);
  lose();
  await fail(3);
  expect(isAsked()).toBe(true);
  push({ fan_speed: 2 });
  expect(isAsked(), 'after a push').toBe(false);
  lose();
  // This arrives between the request and its failure. The panel then knows something newer than
  // the request, so the failure no longer counts as a lost status.
  push({ fan_speed: 3 });
  await fail(4);
  expect(isAsked(), 'after a push that overtook the answer').toBe(false);
});

test('a device comes and goes while its panel is open', async () => {
  open();
  // The opacity is set on the parent of the text. An empty opacity becomes 0 as a number and then
  // counts as 1.
  const clearness = () => Number(getComputedStyle(screen.getByText(shown()!).parentElement!).opacity || 1);
  expect(clearness()).toBe(1);
  push({ OnLine: 0 });
  screen.getByText('设备离线');
  expect(clearness()).toBeLessThan(1);
  push({ deviceId: 13, OnLine: 1 });
  screen.getByText('设备离线');
  push({ Online: '1' });
  expect(screen.queryByText('设备离线')).toBeNull();
  expect(clearness()).toBe(1);
});

test('an earlier answer does not change the value under the finger', async () => {
  open();
  act(() => void panel.send({ speed: 1 }));
  // The held 3 lies over the reported values and the commands, so the accepted 1 becomes the
  // reported value without being seen.
  act(() => panel.preview({ speed: 3 }));
  await asked[1].answer({ ok: true, result: undefined });
  expect(shown()).toBe('关3');
});

test('a released slider stays where it is', async () => {
  open();
  act(() => panel.preview({ speed: 2 }));
  // Without `stays`, the refusal would drop the command and the display would fall back to the
  // speed before it.
  act(() => void panel.send({ speed: 2 }, { stays: true }));
  await asked[1].answer({ ok: false, msg: '设备忙' });
  expect(shown()).toBe('关2');
});

test('a panel with its own requests reloads after a push, and some seconds after each answer', async () => {
  vi.useFakeTimers();
  spec = {
    ...fan,
    load: (deviceId, options) => callCloud('getMergeDeviceStatus', { deviceId }, options),
    send: (id, attributes) => callCloud('saveDevice', { ...attributes, id }),
    push: 'reload',
    every: 10,
  };
  open();
  expect(asked[0]).toMatchObject({ key: 'getMergeDeviceStatus', body: { deviceId: 12 } });
  const pass = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000));
  pass(30);
  // The first request is still open, and the interval of 10 seconds begins with an answer, so even
  // 30 seconds bring no second one.
  expect(asked).toHaveLength(1);
  await asked[0].answer({ ok: true, result: { fan_speed: 2 } });
  expect(shown()).toBe('关2');
  push({ deviceId: 13 });
  expect(asked).toHaveLength(1);
  // With "reload" the push's own value isn't taken over: it only causes a request, and when that
  // fails, the speed stays 2 instead of becoming 1.
  push({ fan_speed: 1 });
  await asked[1].answer({ ok: false, msg: '网络错误' });
  expect(shown()).toBe('关2');
  pass(9);
  expect(asked).toHaveLength(2);
  pass(1);
  screen.getByText(/状态获取失败/);
  await asked[2].answer({ ok: true, result: { power: 1 } });
  // The answer has only the power, so the speed stays at 2 from the first status.
  expect(shown()).toBe('开2');
  expect(screen.queryByText(/状态获取失败/)).toBeNull();
  act(() => void panel.send({ speed: 3 }));
  expect(asked[3]).toMatchObject({ key: 'saveDevice', body: { id: 12, fan_speed: 3 } });
  vi.useRealTimers();
});

test('without the cloud, commands go to the gateway, and its replies to the panel of the device that they name', () => {
  let tell: (text: string) => void = () => {};
  vi.spyOn(lanClient, 'onStatus').mockImplementation((key, listener) => {
    // The key joins the device's type, id and order from the route's params, and the same three
    // parts appear in each written request.
    expect(key).toBe('4-7-2');
    tell = listener;
    return () => {};
  });
  let change: (state: 'lost' | 'connected') => void = () => {};
  vi.spyOn(lanClient, 'onState').mockImplementation((listener) => ((change = listener), () => {}));
  const write = vi.spyOn(lanClient, 'write').mockReturnValue(true);
  open({ title: '新风', isTCP: true, tcpDeviceType: '4', tcpDeviceId: '7', tcpOrder: '2' });
  expect(write).toHaveBeenLastCalledWith('request-2-4-7-2-a-a');
  expect(screen.queryByLabelText('设置')).toBeNull();
  act(() => tell('x_2'));
  expect(shown()).toBe('关2');

  write.mockClear();
  act(() => change('lost'));
  // Nothing can be asked on a lost connection. The status is requested again once it is back.
  expect(write).not.toHaveBeenCalled();
  act(() => change('connected'));
  expect(write).toHaveBeenCalledWith('request-2-4-7-2-a-a');

  act(() => void panel.send({ on: true }));
  // The last two parts are the code of `power`, 0, and the written value of true, 1.
  expect(write).toHaveBeenLastCalledWith('request-2-4-7-2-0-1');
  write.mockReturnValue(false);
  act(() => void panel.send({ speed: 1 }));
  expect(overlayStack.get().at(-1)).toMatchObject({ options: { text: '控制出错，请检查连接后重试。' } });
  expect(asked).toEqual([]);
});

test('implied values give way to a later command, and are undone when their own is refused', async () => {
  spec = { ...fan, implies: ({ speed }) => (speed ? { on: true } : {}) };
  open();
  await asked[0].answer(status({ fan_speed: 1, power: 0 }));
  act(() => void panel.send({ speed: 2 }));
  // The implied power is shown at once but isn't part of the request.
  expect(asked[1].body).toEqual({ id: 12, fan_speed: 2 });
  expect(shown()).toBe('开2');
  act(() => void panel.send({ on: false }));
  // This confirms speed 2 with its implied power, but the later command still lies over it and
  // keeps the fan off.
  await asked[1].answer({ ok: true, result: undefined });
  await asked[2].answer({ ok: true, result: undefined });
  expect(shown()).toBe('关2');
  act(() => void panel.send({ speed: 3 }, { stays: true }));
  expect(shown()).toBe('开3');
  await asked[3].answer({ ok: false, msg: '设备忙' });
  // Only the speed that was set by hand stays after the refusal. The implied power goes back to
  // off.
  expect(shown()).toBe('关3');
});
