/*
 * Tests the shade panels from the user's side: what text a screen shows for a status, and which
 * command a press, key or drag sends. The network module is replaced and the clock is faked, so
 * the tests set `cloud.answers`, let time pass by hand and read `cloud.sent`. Most tests open a
 * screen for device 12, then mix user actions with pushed messages to check which of the two wins.
 * Order matters in them, since slider values and refusals take effect after a delay.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  cloud,
  drag,
  lastCommand,
  open,
  openDevice,
  openLocal,
  playCloud,
  press,
  push,
  told,
} from '../../../components/testScreen';
import { KEY_PAUSE } from '../../../components/useDrag';
import BleCurtain from './BleCurtain';
import CombineWindow from './CombineWindow';
import DreamShutter from './DreamShutter';
import RadioCurtains from './RadioCurtains';
import ScrollAngleCurtains from './ScrollAngleCurtains';
import ScrollCurtains from './ScrollCurtains';
import ScrollCurtainsDebug from './ScrollCurtainsDebug';
import WindowCurtains from './WindowCurtains';

// Vitest lifts this call above the imports, so the screens already load with the replaced module.
vi.mock('../../../network/callCloud');
// The animated circles of `RippleButton` need a browser.
vi.mock('../../../components/RippleButton', () => ({
  RippleButton: ({ centerLabel }: { centerLabel: string }) => centerLabel,
}));

beforeEach(() => {
  vi.useFakeTimers();
  playCloud();
});
afterEach(() => void vi.useRealTimers());

/**
 * Timers run inside `act`, and the async variant also lets promises settle between them, so the
 * screen is up to date when this resolves.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/** Presses keys on a slider, which sends its value a moment after the last one. */
async function move(label: string, ...keys: string[]) {
  for (const key of keys) {
    // One millisecond short of the pause: the value of the key before is still waiting, so a
    // series of keys ends in a single command.
    await pass(KEY_PAUSE - 1);
    fireEvent.keyDown(screen.getByRole('slider', { name: label }), { key });
  }
  await pass(KEY_PAUSE);
}

// A row gives the device type, its screen, the loaded status, the texts expected from it, the
// button to press and the command without its id. The first row has its position as text, '37',
// which must read like a number.
test.each<[string, ComponentType, status: object, shows: string[], button: string, command: object]>([
  ['curtain', WindowCurtains, { unwind: '37' }, ['37%'], '关闭', { number: 2 }],
  ['window', WindowCurtains, { unwind: 0 }, ['全开'], '位置 75', { unwind: 75 }],
  ['shutter', ScrollCurtains, { unwind: 100 }, ['全关'], '打开', { number: 1 }],
  ['louver', ScrollAngleCurtains, { unwind: 75, angle: 60 }, ['75%', '60°'], '角度 135', { angle: 135 }],
  ['ble-window-curtain', BleCurtain, { percent: 20 }, ['开至20%'], '暂停', { state: 3 }],
  [
    'window-group',
    CombineWindow,
    { leftUnwind: 40, rightUnwind: 70 },
    ['左窗打开40%右窗打开70%'],
    '打开',
    { number: 1 },
  ],
])('%s', async (type, Screen, status, shows, button, command) => {
  const text = await openDevice(Screen, type, status);
  for (const part of shows) expect(text()).toContain(part);
  // A push with nothing but the online state must leave the shown position alone. The id is text
  // here, while the device was opened with a number.
  push('12', { OnLine: 1 });
  for (const part of shows) expect(text()).toContain(part);
  await press(button);
  expect(lastCommand()).toEqual({ id: 12, ...command });
});

test('an open shutter turns its slats only half the way', async () => {
  const text = await openDevice(DreamShutter, 'dream-shutter', { unwind: 100, angle: 170 });
  expect(text()).toContain('170°');
  // Three steps from 100 give 97. Below 100 the slats are held between 45° and 135°, so the 170°
  // goes along as 135. The count of two is the status request and one command for all three keys.
  await move('位置', 'ArrowLeft', 'ArrowLeft', 'ArrowLeft');
  expect(cloud.sent).toHaveLength(2);
  expect(lastCommand()).toEqual({ id: 12, unwind: 97, angle: 135 });
  expect(screen.queryByLabelText('角度 180')).toBeNull();

  // The other end of the range: a preset sends the position alone and the slats still show 0°.
  // They go to 45° once the push reports that the shutter is at 50.
  push(12, { unwind: 100, angle: 0 });
  await press('位置 50');
  expect(lastCommand()).toEqual({ id: 12, unwind: 50 });
  expect(text()).toContain('50%');
  expect(text()).toContain('角度0°');
  push(12, { unwind: 50 });
  expect(text()).toContain('45°');
});

test('a moving shutter goes on if the page scrolls under a finger on its slider', async () => {
  const text = await openDevice(DreamShutter, 'dream-shutter', { unwind: 100, angle: 170 });
  await pass(100);
  const slider = screen.getByRole('slider', { name: '位置' });
  // During the drag the page previews 135°. The push arrives while the finger is still down, and
  // the cancelled pointer must drop the preview, show the pushed 90% and 100°, and send no
  // command.
  await drag(slider, -50, () => {
    expect(text()).toContain('135°');
    push(12, { unwind: 90, angle: 100 });
    fireEvent.pointerCancel(slider, { pointerId: 1, pointerType: 'touch' });
  });
  expect(text()).toMatch(/90%.*100°/);
  expect(cloud.sent.map(({ key }) => key)).toEqual(['getDeviceStatus']);
});

test('linked windows move together; refused, they return after a second to where they are by then', async () => {
  const status = { leftUnwind: 30, rightUnwind: 30, leftId: 91, rightId: 92, windowIsLink: true };
  const text = await openDevice(CombineWindow, 'window-group', status);
  // A plain text as the answer makes the call fail with that message.
  cloud.answers.controlCommon = '设备忙';
  await move('左窗', 'End');
  expect(lastCommand()).toEqual({ id: 12, leftUnwind: 100, rightUnwind: 100 });
  // This push for the group itself must not disturb the position being shown while the refusal is
  // pending.
  push(12, { unwind: 5 });
  await pass(900);
  expect(text()).toContain('打开100%');
  // 92 is the `rightId`, so this push moves the right window alone. When the second is over (900 +
  // 100 ms), the left one falls back to its former 30, but the right one keeps the newer 20.
  push(92, { unwind: 20 });
  expect(text()).toContain('左窗打开100%右窗打开20%');
  await pass(100);
  expect(text()).toContain('左窗打开30%右窗打开20%');

  // Unlinking is a command of its own. After it, a slider sends its own window and leaves the
  // other out.
  await press('联动');
  expect(lastCommand()).toEqual({ id: 12, windowIsLink: false });
  await move('右窗', 'End');
  expect(lastCommand()).toEqual({ id: 12, rightUnwind: 100 });
});

test('a shutter keeps its slats while their angle is unknown', async () => {
  cloud.answers.getDeviceStatus = '网络错误';
  await open(DreamShutter, { deviceData: { deviceId: 12 } });
  // Without a status there is no angle to hold within limits, so the command must carry the
  // position alone instead of an invented angle.
  await move('位置', 'End');
  expect(lastCommand()).toEqual({ id: 12, unwind: 100 });
});

test('whether windows are linked is not changed before it is known', async () => {
  cloud.answers.getDeviceStatus = '网络错误';
  await open(CombineWindow, { deviceData: { deviceId: 12, attributeTypeName: 'window-group' } });
  await press('联动');
  // The tap asks for the status instead.
  expect(cloud.sent.map(({ key }) => key)).toEqual(['getDeviceStatus', 'getDeviceStatus']);
  expect(told()).toBe('数据加载中，请稍后');
});

test.each<[string, ComponentType, label: string, shows: string]>([
  ['curtain', WindowCurtains, '位置', '60%'],
  ['shutter', ScrollCurtains, '拉动帘子', '60%'],
  ['ble-window-curtain', BleCurtain, '开至', '开至60%'],
])('a %s without a status shows the position from the device list', async (type, Screen, label, shows) => {
  cloud.answers.getDeviceStatus = '网络错误';
  // `value` comes with the device from the list and stands in for the position that the failed
  // request could not bring.
  const text = await open(Screen, { deviceData: { deviceId: 12, attributeTypeName: type, value: 60 } });
  expect(text()).toContain(shows);
  expect(screen.getByRole('slider', { name: label }).getAttribute('aria-valuetext')).toBe('60%');
});

test('keys move a blind the way that they point, and sliders say what they show', async () => {
  await openDevice(ScrollCurtains, 'shutter', { unwind: 2 });
  const spoken = (name: string) => screen.getByRole('slider', { name }).getAttribute('aria-valuetext');
  // Up opens this blind, and 0 is fully open, so two steps up lead from 2 to 0. Both sliders show
  // the same position and must speak the same text.
  await move('拉动帘子', 'ArrowUp', 'ArrowUp');
  expect(lastCommand()).toEqual({ id: 12, unwind: 0 });
  expect([spoken('拉动帘子'), spoken('位置')]).toEqual(['全开', '全开']);
  // The value of this key is still waiting when the button is pressed. It must be dropped, or it
  // would go out after the 75 and move the blind again.
  fireEvent.keyDown(screen.getByRole('slider', { name: '位置' }), { key: 'ArrowRight' });
  await press('位置 75');
  await pass(KEY_PAUSE);
  expect(lastCommand()).toEqual({ id: 12, unwind: 75 });
});

test('without the cloud a blind is told its motions as positions', async () => {
  // The last number of the local message holds the position. A pause goes into the same place as
  // 110, beyond the range of 0 to 100.
  const { text, write, tell } = await openLocal(ScrollCurtains, '1');
  await press('暂停');
  expect(write).toHaveBeenLastCalledWith('request-2-1-5-1-0-110');
  await press('位置 25');
  expect(write).toHaveBeenLastCalledWith('request-2-1-5-1-0-25');
  expect(text()).toContain('25%');
  // A local report is read too: its 40 replaces the 25 that was just asked for.
  tell('x_40');
  expect(text()).toContain('40%');
  expect(cloud.sent).toEqual([]);
});

test('a radio motor shows what it did last', async () => {
  await openDevice(RadioCurtains, 'RF433-window', { status: 1, direction: 2, isVibration: false });
  const isLast = (label: string) => screen.getByLabelText(label).getAttribute('aria-pressed');
  // Nothing is pushed after the press, so the highlighted key has to follow from the accepted
  // command itself.
  await press('关闭');
  expect(lastCommand()).toEqual({ deviceId: 12, status: 2 });
  expect([isLast('打开'), isLast('关闭')]).toEqual(['false', 'true']);
});

// `seconds` is when the outcome appears and `asked` how many times the result was requested by
// then. A clear answer ends the pairing at the third request, while a failing request is repeated
// until the 15 seconds are over.
test.each<[string, answer: unknown, seconds: number, asked: number]>([
  ['成功!', { status: 1 }, 5, 3],
  ['失败', { status: 0 }, 5, 3],
  ['失败', '网络超时', 15, 7],
])('pairing ends with %s where the motor says %o', async (outcome, answer, seconds, asked) => {
  const text = await open(ScrollCurtainsDebug, { deviceId: 12, curtainType: 1 });
  await press('对码');
  expect(lastCommand()).toEqual({ deviceId: 12, type: 2 });
  // Neither null nor 2 is an outcome, so the pairing must go on through both.
  cloud.answers.bindingRIStudyResult = { status: null };
  await pass(2000);
  cloud.answers.bindingRIStudyResult = { status: 2 };
  await pass(2000);
  cloud.answers.bindingRIStudyResult = answer;
  // Four seconds have passed, so this stops one millisecond before the outcome. The countdown then
  // shows 16 - 5 = 11 in the first two rows and 16 - 15 = 1 in the last.
  await pass((seconds - 4) * 1000 - 1);
  expect(text()).toContain(`对码中...${16 - seconds}s`);
  await pass(1);
  expect(text()).toContain(outcome);

  // Waiting on shows that the message goes away and, by the count below, that no request follows
  // the outcome. `slice(1)` leaves out the command that started the pairing.
  await pass(15_000);
  expect(text()).not.toMatch(/对码中|失败/);
  expect(cloud.sent.slice(1)).toEqual(
    Array(asked).fill({ key: 'bindingRIStudyResult', body: { prefix: '', deviceId: 12 } }),
  );
});
