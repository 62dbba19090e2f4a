/*
 * Runs the push settings screens against a played cloud, whose replies the tests set in
 * `cloud.answers`: a text there acts as a refusal with that message, an object as a good answer.
 * The tests open a screen, press switches by their label, and mostly compare the last command sent
 * with what the switches then show. Navigation is mocked, so the parameters meant for the next
 * screen can be caught and handed over by hand.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press } from '../../components/testScreen';
import DeviceMessageManage from './DeviceMessageManage';
import MessageManage from './MessageManage';
import MessageSetting from './MessageSetting';

const navigate = vi.fn();
// Only `useNavigation` is replaced; the other exports of the module stay real.
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ navigate }),
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(playCloud);

const tap = (words: string) => act(async () => screen.getByText(words).click());
/**
 * The attribute holds text, and a missing one counts as off.
 */
const isOn = (label: string) => screen.getByLabelText(label).getAttribute('aria-checked') === 'true';
/**
 * `jpushAlarm` is text here, while a press sends the number 0, so the screen has to read both
 * forms.
 */
const config = { jpushSystematic: 1, jpushAlarm: '1', isDnd: true, dndTimeStart: 22, dndTimeEnd: 6 };

test('settings that never came cannot be saved over', async () => {
  cloud.answers.getConfig = cloud.answers.getJpushStatus = '网络错误';
  for (const Screen of [MessageSetting, MessageManage]) {
    await open(Screen, {});
    // Without a switch there is nothing to press that could send made-up values.
    expect(screen.queryAllByRole('switch')).toEqual([]);
  }
  cloud.answers.getConfig = config;
  await act(async () => screen.getAllByText('网络错误,刷新重试')[0]!.click());
  expect(isOn('系统通知')).toBe(true);
});

test('a refused switch stays as it was, and is not sent again with the next one', async () => {
  cloud.answers.getConfig = config;
  const text = await open(MessageSetting, {});
  cloud.answers.setConfig = '请稍后重试';
  await press('系统通知');
  expect(isOn('系统通知')).toBe(true);
  delete cloud.answers.setConfig;
  await press('设备通知');
  // `jpushSystematic` is still 1, so the refused change did not slip into this command.
  expect(lastCommand()).toEqual({ ...config, jpushAlarm: 0 });
  expect(isOn('设备通知')).toBe(false);

  expect(text()).toContain('免打扰时段22:00-6:00');
  await press('消息免打扰');
  expect(lastCommand()).toEqual({ ...config, jpushAlarm: 0, isDnd: false });
  expect(text()).not.toContain('免打扰时段');
});

test('while device notifications are off, no devices are listed, and the settings page below follows', async () => {
  cloud.answers.getConfig = config;
  await open(MessageSetting, {});
  await tap('设备通知管理');
  // These parameters include the settings page's own `callBack`, which is how a press on the
  // device page reaches the page below.
  const params = navigate.mock.lastCall![1];
  cloud.answers.relay1pList = {
    list: [
      { deviceId: 5, deviceName: '门锁', houseName: '家', floorText: '1F', roomName: '玄关', jpushStatus: 1 },
      { deviceId: 6, deviceName: '网关', houseName: '家', floorText: '1F', jpushStatus: '0' },
    ],
  };
  const text = await open(DeviceMessageManage, params);
  expect(text()).toContain('门锁家|1F|玄关网关家');
  cloud.answers.deviceJpushStatus = '请稍后重试';
  await press('门锁');
  expect(isOn('门锁')).toBe(true);
  delete cloud.answers.deviceJpushStatus;
  await press('门锁');
  expect(lastCommand()).toEqual({ deviceId: 5, jpushStatus: 0 });
  expect(isOn('门锁')).toBe(false);

  cloud.answers.setConfig = '请稍后重试';
  await press('允许通知');
  expect(text()).toContain('门锁');
  delete cloud.answers.setConfig;
  await press('允许通知');
  expect(lastCommand()).toMatchObject({ ...config, jpushAlarm: 0 });
  expect(text()).not.toContain('门锁');
  expect(isOn('设备通知')).toBe(false);
});

test('three kinds of messages are kept as three digits, also when the first are zeros', async () => {
  // The number 11 means '011': the first kind off, the other two on. Switching off the second
  // gives '001', sent as text so that the zeros stay.
  cloud.answers.getJpushStatus = { jpushStatus: 11 };
  await open(MessageManage, {});
  expect(isOn('接收成员关系变动消息')).toBe(false);
  await press('接收设备定时消息');
  expect(lastCommand()).toEqual({ status: '001' });
  expect(isOn('接收设备定时消息')).toBe(false);
});
