/*
 * Covers what a gateway's devices do on three screens: the plain list, the controllers of a
 * multi-function gateway, and the joining of Zigbee devices. The mocked cloud supplies the rows
 * and records the commands, while push plays a report from a device. Several tests hold an answer
 * back or use fake timers, because the order of command, report and reload is what they check.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { openPanelOf } from '../../components/gateway/openPanelOf';
import { cloud, lastCommand, open, playCloud, press, push, told } from '../../components/testScreen';
import type { Navigation } from '../../navigation/useNavigation';
import { KEY_PAUSE } from '../../components/useDrag';
import { callCloud } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import GroupManageList from './GroupManageList';
import MultiGateway from './MultiGateway';
import ZigbeeConfigWifi from './ZigbeeConfigWifi';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

const getwayData = { id: 9, name: '二楼网关' };
const showRows = (...rows: object[]) => {
  // Ids count from 1 in the order of the rows, and a row may override the id and the name.
  cloud.answers.setmanageSecond = rows.map((row, index) => ({ deviceId: index + 1, name: '灯', ...row }));
  return open(GroupManageList, { getwayData });
};
/**
 * Requests for the list are left out, so that reloads do not disturb the comparison of commands.
 */
const commands = () => cloud.sent.filter(({ key }) => key !== 'setmanageSecond').map(({ body }) => body);
const isOn = () => screen.getByRole('switch').getAttribute('aria-checked') === 'true';
const flip = () => act(async () => screen.getByRole('switch').click());
/**
 * A switched-on relay whose lock sits inside a JSON string, as a number or as text.
 */
const relay = (lock: unknown) => ({
  type: 1,
  value: 1,
  attributeTypeName: 'relay-1p',
  deviceStatus: JSON.stringify({ lock }),
});

// Locks 1 and '0' refuse with different words, while -1 and a status that is not valid JSON let
// the switch through. The islock field stops the row of type '1' but not the one of type 2.
test.each([
  ['当前设备被锁定', { type: '1', value: 1, islock: 1 }],
  ['当前设备为[锁定开]状态,请将设备模式设置为[解除锁定]后再试!', relay(1)],
  ['当前设备[锁定关]状态,请将设备模式设置为[解除锁定]后再试!', relay('0')],
  [undefined, relay(-1)],
  [undefined, { ...relay(0), deviceStatus: '{' }],
  [undefined, { type: 2, value: '40', islock: 1 }],
])('a switch says %s or switches', async (refusal, row) => {
  await showRows(row);
  await flip();
  expect(told()).toBe(refusal);
  expect(commands()).toEqual(refusal ? [] : [{ id: 1, status: 0 }]);
  // Each row starts on, so a refused switch stays on and an accepted one goes off.
  expect(isOn()).toBe(Boolean(refusal));
});

test('a refused switch goes back, and a released level is sent once', async () => {
  await showRows({ type: 2, value: 40 });
  cloud.answers.deviceUpdate = '设备忙';
  await flip();
  expect(isOn()).toBe(true);

  cloud.answers.deviceUpdate = undefined;
  vi.useFakeTimers();
  const slider = screen.getByRole('slider');
  // Three steps take the level from 40 to 37, and nothing is sent until KEY_PAUSE has passed.
  for (let i = 0; i < 3; i++) fireEvent.keyDown(slider, { key: 'ArrowLeft' });
  await act(() => vi.advanceTimersByTimeAsync(KEY_PAUSE));
  vi.useRealTimers();
  // The first command is the refused switch, which did reach the cloud; the three key presses add
  // a single one.
  expect(commands()).toEqual([
    { id: 1, status: 0 },
    { id: 1, status: 37 },
  ]);
});

test.each([
  ['not yet', 0, '1'],
  ['already', 80, '80'],
])(
  'a lamp returns to its last brightness, which the list %s has when the command is done',
  async (_, listed, level) => {
    await showRows({ type: 2, value: 0 });
    let answer = () => {};
    // Holds the command open, so that the report and the reload it causes come in before the
    // command is done.
    cloud.answers.deviceUpdate = new Promise<void>((resolve) => (answer = resolve));
    await flip();
    cloud.answers.setmanageSecond = [{ deviceId: 1, name: '灯', type: 2, value: listed }];
    await act(async () => push(1, { status: 1 }));
    await act(async () => answer());
    // If the list still says 0, the slider shows 1; if it already says 80, the end of the command
    // must not push it back to 1.
    expect(screen.getByRole('slider').getAttribute('aria-valuenow')).toBe(level);
  },
);

test('the buttons of a radio motor go up and down, or out and in', async () => {
  await showRows({ type: 4, name: '卷帘' }, { type: 5, name: '纱帘' }, { type: 9, statusText: '24℃' });
  await press('卷帘打开');
  await press('卷帘暂停');
  await press('纱帘关闭');
  // Opening is 1, closing 2 and pausing 3 for both kinds of motor. These commands name the device
  // by deviceId, where those of a switch use id.
  expect(commands()).toEqual([
    { deviceId: 1, status: 1 },
    { deviceId: 1, status: 3 },
    { deviceId: 2, status: 2 },
  ]);
  expect(screen.getByText('24℃')).toBeTruthy();
});

test('during many reports the list sends one request at a time, and one more after the last report', async () => {
  await showRows({ type: 1, value: 0 });
  const answers: (() => void)[] = [];
  // Every request now waits until the test calls its entry in answers, which makes overlapping
  // requests visible.
  const asked = vi
    .mocked(callCloud)
    .mockClear()
    .mockImplementation(
      () =>
        new Promise((resolve) => {
          const result = [{ deviceId: 1, name: '灯', type: 1, value: 1 }];
          answers.push(() => resolve({ ok: true, result: result as never }));
        }),
    );
  // Device 7 is not in the list, so its report asks for nothing.
  push(7, {});
  expect(asked).not.toHaveBeenCalled();
  // The id comes as text here and still matches device 1. The first report sends a request; the
  // other four arrive while it is open and together lead to one more.
  for (let i = 0; i < 5; i++) push('1', {});
  expect(asked).toHaveBeenCalledTimes(1);
  await act(async () => answers[0]());
  expect(isOn()).toBe(true);
  expect(asked).toHaveBeenCalledTimes(2);
  await act(async () => answers[1]());
  // No report came during the second request, so its answer ends the chain.
  expect(asked).toHaveBeenCalledTimes(2);
});

// A camera and an unknown type both lead to DeviceSetting. The level is passed on for type '2',
// whereas the value 1 of the type 1 row is not.
test.each([
  ['light', 'LightPanel', { type: 1, value: 1 }, undefined],
  ['light', 'LightPanel', { type: '2', value: 75 }, 75],
  ['camera', 'DeviceSetting', {}, undefined],
  ['something-new', 'DeviceSetting', {}, undefined],
])('a %s opens %s, from a row with %o at %s', (attributeTypeName, route, row, value) => {
  const opened = vi.fn();
  const device = { ...row, deviceId: 1, name: '灯', attributeTypeName };
  openPanelOf(device, { push: opened } as unknown as Navigation);
  const deviceData = { deviceId: 1, deviceName: '灯', value };
  expect(opened.mock.lastCall).toMatchObject([route, { deviceData }]);
});

const lamp = { deviceId: 5, name: '吊灯', status: 1, onLine: 1, attributeTypeName: 'multi-function-light' };
/**
 * The kind becomes part of the controller's type name, and the fields of child override those of
 * the lamp.
 */
const controller = (kind: string, child: object) => ({
  deviceId: 3,
  name: '控制器',
  controllerSerialNumber: 'C3',
  attributeTypeName: `multi-function-${kind}-controller`,
  children: [{ ...lamp, ...child }],
});

// A switch needs a light or a relay that is online, while the choice of type stays on a light that
// is offline. An onLine of '0' counts as offline, and a statusText is shown in place of that word.
test.each([
  ['cct-light', {}, { switches: 1, types: 1 }, ''],
  ['light', { onLine: '0' }, { switches: 0, types: 1 }, '离线'],
  ['relay', {}, { switches: 1, types: 0 }, ''],
  ['io', { onLine: 0, statusText: '闭合' }, { switches: 0, types: 0 }, '闭合'],
  ['other', {}, { switches: 0, types: 0 }, ''],
])('a device of a %s controller with %o', async (kind, child, { switches, types }, words) => {
  cloud.answers.getChildrenList = [controller(kind, child)];
  const text = await open(MultiGateway, { getwayData });
  expect(screen.queryAllByRole('switch')).toHaveLength(switches);
  expect(screen.queryAllByLabelText('吊灯的设备类型')).toHaveLength(types);
  expect(text()).toContain(`吊灯${words}`);
});

test('only a chosen type changes a device; a folded controller opens with the next answer', async () => {
  cloud.answers.getChildrenList = [controller('light', {})];
  cloud.answers.getCategoryList = [
    { categoryName: '普通灯', attributeTypeName: 'multi-function-light', deviceId: 5 },
    { categoryName: '彩光灯', attributeTypeName: 'multi-function-rgb-light', deviceId: 6 },
  ];
  // Counts how often the change is announced to other lists; the listener is removed when the test
  // ends.
  const otherLists = vi.fn();
  onTestFinished(eventBus.on('DeviceStatusChangeNotification', otherLists));
  await open(MultiGateway, { getwayData });
  // Takes the last match, since the same words can be on the page more than once.
  const tap = (words: string) => act(async () => screen.getAllByText(words).at(-1)!.click());
  await press('吊灯的设备类型');
  await tap('完成');
  // 完成 without a tapped type sent nothing, so the request for the types is still the last one.
  expect(cloud.sent.at(-1)!.key).toBe('getCategoryList');
  await press('吊灯的设备类型');
  await tap('彩光灯');
  await press('控制器的设备');
  await act(async () => eventBus.emit('RefusedNotification'));
  expect(screen.queryByRole('switch'), 'an automatic reload unfolds nothing').toBeNull();
  await tap('完成');
  // The change is the last request but one, because the reload of the controllers follows it.
  expect(cloud.sent.at(-2)!.body).toEqual({
    controllerSerialNum: 'C3',
    deviceId: 5,
    targetDeviceId: 6,
    newAttributeTypeName: 'multi-function-rgb-light',
  });
  expect(otherLists).toHaveBeenCalledTimes(1);
  // Unlike the automatic reload above, the one after a change does not carry the fold over, so the
  // switch is back.
  expect(screen.getByRole('switch')).toBeTruthy();
});

test('devices join for two minutes by the clock, and are counted from the first answer', async () => {
  vi.useFakeTimers();
  const callBack = vi.fn();
  const devices = (count: number) => Array.from({ length: count }, (_, deviceId) => ({ deviceId }));
  // Each step of ten seconds has its own act, so React takes in one count before the next is due.
  const pass = async (seconds: number) => {
    for (let left = seconds; left > 0; left -= 10) await act(() => vi.advanceTimersByTimeAsync(10_000));
  };
  const allow = () => act(async () => screen.getByText('允许入网').click());
  const counts = () => cloud.sent.filter(({ key }) => key === 'setmanageSecond').length;

  cloud.answers.setmanageSecond = '服务器忙';
  const text = await open(ZigbeeConfigWifi, { getwayId: 9, callBack });
  expect(text()).toContain('已有-个设备新增-个设备');
  cloud.answers.setmanageSecond = devices(5);
  // The second press falls in the time when devices may already join, and sends nothing.
  await allow();
  await allow();
  expect(cloud.sent.filter(({ key }) => key === 'zigBeeDuration')).toHaveLength(1);
  await pass(10);
  // The refused answer at the start gave no number, so 5 becomes the base, and a repeated 5 adds
  // nothing.
  expect(text()).toContain('正在扫描可用设备当前该网关下已有5个设备新增0个设备');
  expect(callBack).not.toHaveBeenCalled();

  cloud.answers.setmanageSecond = devices(7);
  await pass(20);
  expect(text()).toContain('新增2个设备');
  // Both counts in these 20 seconds find 7 against a base of 5, and each calls back, as the base
  // does not move.
  expect(callBack).toHaveBeenCalledTimes(2);
  await pass(80);
  // 110 seconds have passed, so the window is still open; the next ten close it.
  expect(text()).toContain('正在扫描可用设备');
  await pass(10);
  expect(text()).not.toContain('正在扫描可用设备');
  const last = counts();
  await pass(60);
  expect(counts()).toBe(last);
  // One request on opening, one after joining was allowed, and twelve counts at ten seconds each
  // make 14.
  expect(last).toBe(14);
  await allow();
  expect(lastCommand()).toEqual({ id: 9, time: 120 });
  vi.useRealTimers();
});
