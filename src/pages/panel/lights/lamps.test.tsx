/*
 * Runs the light panels against a played cloud and checks both what they send and what they show.
 * A test sets the answers in `cloud.answers`, opens a panel, then presses controls or plays a push
 * for device 12. A text such as '设备忙' as an answer stands for a refusal, and `undefined` lets the
 * command succeed again. The order within a test matters, since each step builds on the state that
 * the previous ones left in the panel.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { chooseColour } from '../../../components/ask/chooseColour';
import {
  cloud,
  lastCommand,
  open,
  openDevice,
  playCloud,
  press,
  push,
  told,
} from '../../../components/testScreen';
import { eventBus } from '../../../utils/eventBus';
import { CustomPicker } from '../../../utils/overlays';
import BleGroupLight from './BleGroupLight';
import ColorLightPanel from './ColorLightPanel';
import DoubleLightPanel from './DoubleLightPanel';
import LightPanel from './LightPanel';
import LoraPannel from './LoraPannel';
import RelayLightRead from './RelayLightRead';

// Vitest moves these calls above the imports, so the panels already get the mocked modules when
// they load.
vi.mock('../../../network/callCloud');
vi.mock('../../../components/ask/chooseColour');
beforeEach(playCloud);

/**
 * The row's text begins with this label and may go on with the effect's name, so just the start is
 * matched. The async `act` lets the promises behind the click settle before the test goes on.
 */
const pressEffects = () => act(async () => void fireEvent.click(screen.getByText(/^灯光效果/)));

test('every command of a colour lamp carries its whole light, and a new colour ends the effect', async () => {
  // Numbers run from 1: 呼吸 is 1, 烛光 2 and 极光 3. The status gives the mode as the text '2', which
  // must still find 烛光.
  const modes = ['呼吸', '烛光', '极光'].map((name, index) => ({ name, number: index + 1 }));
  const text = await openDevice(ColorLightPanel, 'color-light', {
    light: 60,
    color: '#ffb340',
    mode: '2',
    modes,
  });
  expect(text()).toMatch(/亮度60%色值#FFB340灯光效果烛光$/);

  // The picker answers 3 at once, here and for the later press in this test.
  vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: [3] as never });
  await pressEffects();
  expect(lastCommand()).toEqual({ id: 12, light: 60, color_hex: '#ffb340', mode: 3 });
  expect(text()).toContain('灯光效果极光');

  // The command for red leaves out `mode`, but since it is refused, the old color and effect must
  // stay on screen.
  cloud.answers.controlCommon = '设备忙';
  await press('红色');
  expect(lastCommand()).toEqual({ id: 12, light: 60, color_hex: '#ff0000' });
  expect(text()).toContain('#FFB340灯光效果极光');

  // A sheet that is closed changes nothing.
  vi.mocked(chooseColour).mockResolvedValue(undefined);
  await press('更多颜色');
  expect(text()).toContain('灯光效果极光');

  cloud.answers.controlCommon = undefined;
  // The push changes the brightness alone; the next command must carry 30 instead of the 60 it was
  // loaded with.
  push(12, { light: 30 });
  vi.mocked(chooseColour).mockResolvedValue('#0F8');
  await press('更多颜色');
  expect(lastCommand()).toEqual({ id: 12, light: 30, color_hex: '#0F8' });
  expect(text()).toMatch(/亮度30%色值#0F8灯光效果$/);

  // Scenes and automations also set colors in this form.
  push(12, { color: 'rgb(1,2,3)' });
  expect(text()).toContain('色值RGB(1,2,3)');

  // A text in no known form replaces the old color, too, which must not come back with the next command.
  push(12, { color: 'warm' });
  await pressEffects();
  expect(lastCommand()).toEqual({ id: 12, light: 30, color_hex: 'warm', mode: 3 });
});

test('choosing a color does not darken a lamp whose brightness is unknown', async () => {
  cloud.answers.getDeviceStatus = '网络超时';
  const text = await open(ColorLightPanel, { deviceData: { deviceId: 12 } });
  expect(text()).toContain('亮度-%色值-');
  await press('绿色');
  // No `light` is sent, because a made-up value could dim the lamp.
  expect(lastCommand()).toEqual({ id: 12, color_hex: '#00ff00' });
  await pressEffects();
  expect(told()).toBe('暂无灯光效果选项。');
});

test('what a push does not tell can still be loaded after a refusal', async () => {
  // The first load fails, and the push then tells the brightness but not the light time. Pressing
  // that row has to load again, after which `lightTime: 3` shows as 3s.
  cloud.answers.getDeviceStatus = '设备忙';
  const text = await open(LightPanel, { deviceData: { deviceId: 12 } });
  push(12, { light: 20 });
  cloud.answers.getDeviceStatus = { deviceStatus: '{"light":20}', lightTime: 3 };
  await act(async () => screen.getByText(/立即/).click());
  expect(told()).toBe('数据加载中，请稍后');
  expect(text()).toContain('3s100%');
});

test('a lamp shows its color temperature in kelvins, and follows a changed range', async () => {
  const text = await openDevice(DoubleLightPanel, 'CCT-light', {
    light: '64',
    cct: 50,
    cctScope: '3000-6000',
  });
  // 50% of the way from 3000 to 6000 is 3000 + 0.5 × 3000 = 4500K.
  expect(text()).toMatch(/立即100%色温4500K.*亮度64%/);
  push(12, { light: 20 });
  expect(text()).toMatch(/色温4500K.*亮度20%/);
  await press('色温 冷白光');
  expect(lastCommand()).toEqual({ id: 12, cctPersent: 100 });
  expect(text()).toContain('6000K');

  await press('自定义色温值');
  const [warmest, coolest] = ['最低色温', '最高色温'].map((name) => screen.getByLabelText(name));
  // Home takes the lower thumb to the slider's minimum, 1000; one step of 100 to the left takes
  // the upper one from 6000 to 5900.
  fireEvent.keyDown(warmest, { key: 'Home' });
  fireEvent.keyDown(coolest, { key: 'ArrowLeft' });
  cloud.answers.setDeviceProperties = '设备忙';
  const save = () => act(async () => void fireEvent.click(screen.getByText('保存')));
  await save();
  const value = '1000-5900';
  expect(lastCommand()).toEqual({ deviceId: 12, type: 1, value });

  cloud.answers.setDeviceProperties = undefined;
  // The new status has no brightness, so the pushed 20% must survive the reload, while 100% of the
  // new range now means 5900K.
  cloud.answers.getDeviceStatus = { deviceStatus: '{"cct":100}', cctScope: value };
  await save();
  expect(text()).toMatch(/色温5900K.*亮度20%/);
});

// Code 1 gives no slider, 3 gives both, and 2 or no code gives brightness alone. The '3' is a text
// on purpose: it must count like the number.
test.each([
  [1, ''],
  ['3', '色温亮度'],
  [2, '亮度'],
  [undefined, '亮度'],
])('the light code %s gives a group %s', async (bleLightCode, levels) => {
  await openDevice(BleGroupLight, 'ble-light', { status: 1, bleLightCode });
  const names = screen.queryAllByRole('slider').map((slider) => slider.getAttribute('aria-label'));
  expect(names.join('')).toBe(levels);
});

test('a group that is dimmed is on, unless that was refused', async () => {
  await openDevice(BleGroupLight, 'dali-group-light', { status: '0', light: 0 });
  const isOn = () => screen.getByRole('switch').getAttribute('aria-checked') === 'true';
  screen.getByLabelText('驱动器设置');
  // The refused dimming must leave the switch off. The same press then succeeds and turns it on,
  // though the command holds `light` and no `status`.
  cloud.answers.controlCommon = '设备忙';
  await press('亮度 50');
  expect(isOn()).toBe(false);
  cloud.answers.controlCommon = undefined;
  await press('亮度 50');
  expect(lastCommand()).toEqual({ id: 12, light: 50 });
  expect(isOn()).toBe(true);
  push(12, { light: 40 });
  expect(isOn()).toBe(true);
  await press('开关');
  expect(lastCommand()).toEqual({ id: 12, status: 0 });
  expect(isOn()).toBe(false);
});

test('an effect is sent as a whole, and not before it is confirmed', async () => {
  const apply = () => act(async () => void fireEvent.click(screen.getByText('确定修改')));
  cloud.answers.getDeviceStatus = '网络超时';
  const text = await open(LoraPannel, { deviceData: { deviceId: 12 } });
  await apply();
  // The one request is the failed load: without a loaded status, confirming sends nothing.
  expect(cloud.sent).toHaveLength(1);

  // The lamp's status leaves out attributes that are 0.
  const status = { mode: 3, modeqty: 5, brightness: 6 };
  cloud.answers.getDeviceStatus = { deviceStatus: JSON.stringify(status) };
  await act(async () => void fireEvent.click(screen.getByText(/点击重试/)));
  expect(text()).toContain('选择效果12345亮度6');
  // The choices made here are sent as mode 0 and brightness 8. The push of mode 1 in between must
  // not replace what the user has chosen.
  await press('循环');
  fireEvent.keyDown(screen.getByLabelText('亮度'), { key: 'End' });
  push(12, { mode: 1 });
  // Two loads, the failed one and the retry, and still no command.
  expect(cloud.sent.map(({ key }) => key)).toEqual(Array(2).fill('getDeviceStatus'));
  cloud.answers.lora = '设备忙';
  await apply();
  expect(cloud.sent.at(-1)).toEqual({ key: 'lora', body: { id: 12, mode: 0, bright: 8, speed: 4 } });
  // What was chosen outlives the refusal, and a gap in the connection.
  await act(async () => eventBus.emit('PushMissedNotification'));
  expect(text()).toContain('亮度8');
  expect(screen.getByRole('radio', { checked: true }).getAttribute('aria-label')).toBe('循环');
  cloud.answers.lora = undefined;
  await apply();
  expect(told()).toBe('修改成功');
});

test.each([
  [1, '灯亮着'],
  [2, '灯亮着'],
  [0, '灯关着'],
])('a lamp that is only read is listed as %i: %s', async (status, name) => {
  // An empty status leaves the listed value as the only one known, so the first label depends on
  // it alone.
  cloud.answers.getDeviceStatus = {};
  await open(RelayLightRead, { deviceData: { deviceId: 12, status } });
  screen.getByLabelText(name);
  // The id comes as a text here and as a number below; both must reach device 12. A pushed 2 reads
  // as off, unlike a listed 2.
  push('12', { status: '1' });
  screen.getByLabelText('灯亮着');
  push(12, { status: 2 });
  screen.getByLabelText('灯关着');
});
