/*
 * Runs the climate, light, switch and speaker panels against a played cloud, and one of them
 * against a local gateway. Each test opens a panel with a reported status, presses its controls,
 * then compares the command sent with what is shown. Pushes and refused commands in between show
 * which values a panel takes over and which it keeps.
 */
import { act, screen, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import {
  cloud,
  lastCommand,
  open,
  openDevice,
  openLocal,
  playCloud,
  press,
  push,
  told,
} from '../../components/testScreen';
import { CustomPicker } from '../../utils/overlays';
import AirConditioner from './climate/AirConditioner';
import LightPanel from './lights/LightPanel';
import SwitchPannel from './lights/SwitchPannel';
import Ventilation from './climate/Ventilation';
import VoiceBox from './sound/VoiceBox';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

const isOn = () => screen.getByRole('switch').getAttribute('aria-checked') === 'true';
/**
 * Lets the picker answer at once with these values. The spy is returned so that a test can also
 * see what the picker was opened with.
 */
const choose = (...values: number[]) =>
  vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: values as never });

// Each round lists codes with their signs: the first is reported by the device, the others follow
// one press each. Two codes can share a sign, as 5 and 1 both read 制冷, so the code sent is checked
// as well as the label.
test.each([
  ['air-condition', '模式', 'pattern', '1 制冷, 8 制热, 2 除湿, 9 送风, 1 制冷'],
  ['ri-air-condition', '模式', 'pattern', '5 制冷, 1 制冷'],
  ['ir-control-air', '风速', 'speed', '4 低风, 2 中风, 1 高风, 6 自动, 4 低风'],
  ['air-condition', '扫风', 'direction', '1 上下, 2 左右, 0 停止'],
  ['midea-air-condition', '模式', 'pattern', '3 送风, 4 制热, 1 除湿, 2 制冷'],
  ['midea-air-condition', '风速', 'speed', '6 强风, 7 超强风, 0 自动, 1 睡眠风'],
  ['midea-air-condition', '扫风', 'direction', '5 角度5, 0 自动, 1 角度1'],
  ['iot-air-condition-panel', '模式', 'mode', '0 制冷, 1 制热, 2 送风, 0 制冷'],
  ['iot-air-condition-panel', '风速', 'fan_speed', '2 中风, 3 高风, 0 自动, 1 低风'],
  ['iot-air-condition-panel', '扫风', 'direction', '2 上下, 0 上下'],
])('%s: the button %s steps through the values of %s', async (type, button, field, round) => {
  const [[code, sign], ...next] = round.split(', ').map((step) => step.split(' '));
  await openDevice(AirConditioner, type, { [field]: code });
  screen.getByLabelText(`${button} ${sign}`);
  for (const [code, sign] of next) {
    // The label holds the present sign and changes with every press, so the button is found by the
    // start of its label.
    await press(new RegExp(`^${button} `));
    expect(lastCommand()).toEqual({ id: 12, [field]: Number(code) });
    screen.getByLabelText(`${button} ${sign}`);
  }
});

test('an air conditioner is set within its limits, and keeps what a push does not tell', async () => {
  const text = await openDevice(AirConditioner, 'iot-air-condition-panel', {
    power: 1,
    set_temp: 29,
    room_temp: 0,
  });
  // A room temperature of 0 is shown as unknown.
  expect(text()).toContain('当前室温：-°C');
  await press('升高温度');
  expect(lastCommand()).toEqual({ id: 12, set_temp: 30 });
  await press('升高温度');
  expect(told()).toBe('温度不能高于上限');
  push('12', { set_temp: 16 });
  await press('降低温度');
  expect(told()).toBe('温度不能低于下限');
  // 32 lies above the limit of 30. A step up is refused, and a step down goes to 30, not to 31.
  push('12', { set_temp: 32 });
  await press('升高温度');
  expect(told()).toBe('温度不能高于上限');
  await press('降低温度');
  expect(lastCommand()).toEqual({ id: 12, set_temp: 30 });
  await press(/^扫风/);
  expect(told()).toBe('设备不支持该操作');
  // The three calls are the status request and the two commands for 30 degrees. The refused
  // presses sent nothing.
  expect(cloud.sent).toHaveLength(3);
  expect(isOn()).toBe(true);
});

test('a step of the volume waits until the volume is known, while the switch works at once', async () => {
  // The promise's executor replaces this placeholder at once, so the test decides when the status
  // arrives.
  let answer = (_status: object) => {};
  cloud.answers.getDeviceStatus = new Promise((resolve) => (answer = resolve));
  await open(VoiceBox, { deviceData: { deviceId: 12, attributeTypeName: 'loudspeaker' } });
  await press('升高音量');
  // The one call is the status request. A step needs a volume to start from, while the switch can
  // send its command without one.
  expect([told(), cloud.sent.length]).toEqual(['数据加载中，请稍后', 1]);
  await press('开关');
  expect(lastCommand()).toEqual({ id: 12, status: 1 });
  await act(async () => answer({ deviceStatus: '{"volume":10}' }));
  await press('升高音量');
  expect(lastCommand()).toEqual({ id: 12, volume: 11 });
});

test('an air conditioner without a status shows no made-up values', async () => {
  cloud.answers.getDeviceStatus = undefined;
  const text = await open(AirConditioner, {
    deviceData: { deviceId: 12, attributeTypeName: 'air-condition' },
  });
  expect(text()).toMatch(/^-°C当前室温：-°C当前温度偏移量：-°C温度---/);
  // With no temperature known the first step leads to 24 degrees, not to a value counted up from
  // zero.
  await press('升高温度');
  expect(text()).toMatch(/^24°C/);
});

test('only some air conditioners have an offset', async () => {
  const text = await openDevice(AirConditioner, 'air-condition', { temperatureOffset: '1' });
  choose(-2);
  await act(async () => screen.getByText(/当前温度偏移量： 1°C/).click());
  expect(cloud.sent.at(-1)).toEqual({ key: 'tempOffset', body: { deviceId: 12, value: -2 } });
  expect(text()).toContain('当前温度偏移量：-2°C');
  // A refused offset must not stay on the screen, so the -2 accepted before is still shown.
  cloud.answers.tempOffset = '设备忙';
  choose(3);
  await act(async () => screen.getByText(/当前温度偏移量/).click());
  expect(text()).toContain('当前温度偏移量：-2°C');
});

test('without the cloud an air conditioner is controlled through its gateway', async () => {
  const { text, tell, write } = await openLocal(AirConditioner, '2');
  expect(text()).not.toContain('当前');
  tell('s_1,ptn_8,spd_2,temp_26');
  await press(/^扫风/);
  expect(write).toHaveBeenLastCalledWith('request-2-2-5-1-a-a');
  // The zeros for ptn, spd and temp leave heating, medium speed and 26 degrees as they were, while
  // dir_0 does count, as stopped. The next step down therefore sends 25.
  tell('s_1,ptn_0,spd_0,dir_0,temp_0');
  expect(text()).toMatch(/26.*制热中风停止/);
  expect(isOn()).toBe(true);
  await press('降低温度');
  expect(write).toHaveBeenLastCalledWith('request-2-2-5-1-1-25');
  await press('扫风 停止');
  expect(write).toHaveBeenLastCalledWith('request-2-2-5-1-4-1');
});

test('the fade time of a lamp is saved with the lamp', async () => {
  const text = await openDevice(LightPanel, 'light', { light: 37.8 });
  expect(text()).toContain('亮度37%立即100%');
  // The chosen time is saved as the number 5, but the percentage as the text 30.
  const picker = choose(5, 30);
  await act(async () => screen.getByText(/立即/).click());
  expect(cloud.sent.at(-1)).toEqual({
    key: 'saveDevice',
    body: { id: 12, lightTime: 5, lightTimePercent: '30' },
  });
  expect(text()).toContain('5s30%');

  cloud.answers.saveDevice = '设备忙';
  choose(0, 100);
  await act(async () => screen.getByText(/5s/).click());
  // The picker opens on the saved pair. As the new choice is refused, that pair stays on the
  // screen.
  expect(picker.mock.lastCall?.[0].selected).toEqual([5, 30]);
  expect(lastCommand()).toMatchObject({ lightTime: 0 });
  expect(text()).toContain('5s30%');
});

test.each([
  ['relay-light', 'status'],
  ['iot-wifi-switch-panel', 'power'],
])('a %s is switched by its %s', async (type, field) => {
  cloud.answers.getDeviceStatus = undefined;
  // The reported status is empty, so the switch starts as on from the status in the last argument,
  // also for the type that is switched by power.
  await openDevice(SwitchPannel, type, {}, { status: 1 });
  expect(isOn()).toBe(true);
  await press('开关');
  expect(lastCommand()).toEqual({ id: 12, [field]: 0 });
  // The text 1 counts as on, and a number other than 1, such as 2, as off.
  push(12, { [field]: '1' });
  expect(isOn()).toBe(true);
  push(12, { [field]: 2 });
  expect(isOn()).toBe(false);
});

test('a fan shows the speed that it has', async () => {
  const text = await openDevice(Ventilation, 'ventilation', { status: 0, speed: 4 });
  const speeds = within(screen.getByRole('radiogroup', { name: '风速' }));
  const chosen = () => speeds.queryByRole('radio', { checked: true })?.textContent;
  // No radio button stands for the reported speed 4, so none is marked instead of the nearest one.
  expect(chosen()).toBeUndefined();
  expect(text()).toContain('室温-');
  await act(async () => screen.getByText('高速').click());
  expect(lastCommand()).toEqual({ id: 12, speed: 3 });
  expect(chosen()).toBe('高速');
  cloud.answers.controlCommon = '设备忙';
  await act(async () => screen.getByText('低速').click());
  expect(chosen()).toBe('高速');
  // A push with only the temperature must leave the switch as it was.
  push(12, { temperature: 23.5 });
  expect(text()).toContain('室温23.5');
  expect(isOn()).toBe(false);
});
