/*
 * Tests the presence sensor's panel and its settings against a played cloud. Each test sets
 * `cloud.answers`, opens a screen, then taps or pushes and checks the visible text, the last
 * command and the message told to the user. The order of steps matters, since later answers
 * replace earlier ones on the same open screen.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, push, told } from '../../../components/testScreen';
import { CustomPicker } from '../../../utils/overlays';
import HumanInduction from './HumanInduction';
import HumanInductionSetting from './HumanInductionSetting';

// Vitest hoists this above the imports, so the screens already load with the replaced module.
vi.mock('../../../network/callCloud');
beforeEach(playCloud);

/**
 * The async `act` lets the updates that follow a click settle before the next check.
 */
const tap = (text: string) => act(async () => screen.getByText(text).click());

test('a presence sensor tells nothing before it has answered', async () => {
  cloud.answers.inductionQuery = undefined;
  const text = await open(HumanInduction, { deviceData: { deviceId: 12, deviceName: '' } });
  expect(text()).toMatch(/^状态获取失败，点击重试感光度-/);
  expect(told()).toBe('网络错误');
  cloud.answers.inductionQuery = { human: '1', textValue: '有人活动', luxLevel: 2 };
  await tap('状态获取失败，点击重试');
  // The id comes as a string though the screen was opened with a number. A push with only
  // `luxLevel` must leave the presence text alone.
  push('12', { luxLevel: 3 });
  expect(text()).toMatch(/^感光度有人活动/);
  screen.getByLabelText('感光度 3');
  cloud.answers.inductionQuery = {};
  // A recovery makes the panel ask again; the empty answer then clears the text and sets the light
  // level to 0.
  push(12, { isRecovery: 1 });
  await act(async () => {});
  expect(text(), 'the person has left').not.toContain('有人活动');
  screen.getByLabelText('感光度 0');
});

test('settings that never came cannot be saved, and what the app does not know goes back as it came', async () => {
  // A string as answer plays a refusal, and its text becomes the label to tap for a retry.
  cloud.answers.inductionQuery = '设备忙';
  const onRefresh = vi.fn();
  const text = await open(HumanInductionSetting, { deviceId: 12, _onRefresh: onRefresh });
  expect(text()).not.toContain('保存');
  const own = {
    luxLevel: '2',
    installHeight: null,
    lightOnOff: 1,
    sportDetection: { range: 600, zone: 'A' },
  };
  // `human`, `textValue` and the foreign `deviceId` 5 must not be saved: the command below carries
  // the opened id 12.
  cloud.answers.inductionQuery = { ...own, human: 1, textValue: '有人', deviceId: 5, delayTime: null };
  await tap('设备忙');
  expect(text()).toMatch(/延时设置运动侦测范围4\.5m灵敏度0%静止侦测范围0m/);

  // 2 minutes and 5 seconds are saved as 2 * 60 + 5 = 125.
  vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: [2, 5] as never });
  await tap('延时设置');
  expect(text()).toContain('2分5秒');
  cloud.answers.inductionConfig = '设备忙';
  await tap('保存');
  expect(onRefresh).not.toHaveBeenCalled();
  cloud.answers.inductionConfig = undefined;
  await tap('保存');
  // The range of 600 was shown as 4.5m and goes back as 450, while `zone` beside it survives.
  expect(lastCommand()).toEqual({
    ...own,
    deviceId: 12,
    delayTime: 125,
    sportDetection: { range: 450, zone: 'A' },
  });
  expect(told()).toBe('保存成功');
  expect(onRefresh).toHaveBeenCalledOnce();
});

test('the lights of a presence sensor are switched at once, unless the cloud refuses', async () => {
  cloud.answers.inductionQuery = { lightOnOff: '1' };
  await open(HumanInductionSetting, { deviceId: 12 });
  const isOn = (name: string) => screen.getByLabelText(name).getAttribute('aria-checked') === 'true';
  cloud.msg = '设置成功';
  await press('灯光闪烁');
  expect(lastCommand()).toEqual({ deviceId: 12, lightFlash: 1 });
  expect(told()).toBe('设置成功');
  // The refused command did ask for 0, yet the switch must still read as on.
  cloud.answers.inductionLightFlash = '设备忙';
  await press('人来亮灯');
  expect(lastCommand()).toEqual({ deviceId: 12, lightOnOff: 0 });
  expect([isOn('灯光闪烁'), isOn('人来亮灯')]).toEqual([true, true]);
});
