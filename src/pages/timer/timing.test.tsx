/*
 * Checks the form for a timer and the list of timers through what is shown on screen and what is
 * sent to the cloud. Each test sets `cloud.answers`, opens a page with its parameters, taps by
 * visible text and then reads `cloud.sent` or `lastCommand`. The device offered to the form has a
 * switch and a brightness, set up anew before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud } from '../../components/testScreen';
import { eventBus } from '../../utils/eventBus';
import AddTiming from './AddTiming';
import TimingList from './TimingList';

vi.mock('../../network/callCloud');
beforeEach(() => {
  playCloud();
  // The switch has to be the first attribute, because the form looks only there for one that hides
  // the rest.
  cloud.answers.getExecuteByDeviceId = [
    { text: '开关', executeKey: 'status', value: options('打开', '关闭').reverse() },
    { text: '亮度', executeKey: 'light', value: options('10%', '60%') },
  ];
});

/**
 * Numbers the texts downwards from 1, so it suits two at most: 打开 gets '1' and 关闭 gets '0'. In the
 * same way '0' stands for 60% of the brightness.
 */
const options = (...texts: string[]) => texts.map((text, index) => ({ id: String(1 - index), text }));
/**
 * Takes the last match, since a text can be on the page and in a dialog over it. Tapping 删除 twice
 * thus presses the button first and then the confirmation.
 */
const tap = async (...texts: string[]) => {
  for (const text of texts) await act(async () => void fireEvent.click(screen.getAllByText(text).at(-1)!));
};

test('a timer that switches a device off hides its other attributes, but saves them', async () => {
  // No switch value is given, so both lines show until 关闭 is chosen.
  const light = { value: '0' };
  const text = await open(AddTiming, { title: '添加定时', deviceId: 5, deviceStatus: { light } });
  expect(text()).toContain('亮度60%');
  await tap('开关', '关闭', '确定');
  expect(text()).toContain('开关关闭');
  expect(text()).not.toContain('亮度');

  await tap('保存');
  expect(cloud.sent.at(-1)).toMatchObject({
    key: 'createTimer',
    body: { businessType: 1, businessId: 5, type: 1, cyclic: '', operation: null },
  });
  // The hidden brightness is still sent beside the switch.
  expect(lastCommand()).toMatchObject({ deviceStatus: '{"light":"0","status":"0"}' });
});

test('a timer of a device needs an attribute and chosen days', async () => {
  // Five past midnight also shows that an hour of 0 is kept and not taken for a missing one.
  const text = await open(AddTiming, { deviceId: 5, currentDate: new Date(2027, 0, 1, 0, 5) });
  await tap('保存');
  expect(text()).toContain('至少添加一个属性');
  await tap('亮度', '10%', '确定', '自定义', '确定', '保存');
  expect(text()).toContain('请选择重复周期');
  await act(async () => void fireEvent.click(screen.getAllByText('自定义')[0]));
  // Tapping 周日 twice selects and clears it again. The other two are sent in order as '2,7',
  // although Saturday was tapped first.
  await tap('周六', '周一', '周日', '周日', '确定');
  expect(text()).toContain('周一、周六');
  await tap('保存');
  expect(lastCommand()).toMatchObject({ type: 5, cyclic: '2,7', hour: 0, minute: 5 });
  await tap('每天', '保存');
  expect(lastCommand()).toMatchObject({ type: 2, cyclic: '' });
});

test('a timer of a scene only has a time, and is changed and deleted by its ids', async () => {
  const timer = { id: 3, uuid: 'u', hour: 8, minute: 5, type: 5, cyclic: '4,2', status: 0 };
  const callBack = vi.fn();
  // The invalid date is what the list hands over for a timer without a time. The form then shows
  // the present time, so the check below asks only for digits.
  const ids = { timerId: 3, uuid: 'u', status: 0, currentDate: new Date(NaN) };
  const text = await open(AddTiming, {
    sceneId: 9,
    ...ids,
    type: timer.type,
    selects: timer.cyclic,
    callBack,
  });
  expect(text(), 'without a time of its own').toMatch(/选择时间\d\d:\d\d重复/);
  await tap('保存');
  // The save is the only call: a scene never asks for the attributes of a device.
  expect(cloud.sent).toHaveLength(1);
  expect(lastCommand()).toMatchObject({
    businessType: 2,
    businessId: 9,
    id: 3,
    uuid: 'u',
    status: 0,
    type: 5,
    cyclic: '2,4',
    operation: 1,
    deviceStatus: null,
  });
  await tap('删除', '删除');
  expect(cloud.sent.at(-1)).toEqual({ key: 'timerDelete', body: { uuid: 'u' } });
  // Once for the save and once for the deletion.
  expect(callBack).toHaveBeenCalledTimes(2);
});

test('timers are listed as they repeat, and switched when the cloud agrees', async () => {
  cloud.answers.getTimer = '服务器忙';
  const text = await open(TimingList, { deviceData: { id: 5 } });
  // The broken `deviceStatus` of the first timer does no harm, because the list parses it only
  // when a timer is opened.
  cloud.answers.getTimer = [
    { uuid: 'a', hour: 8, minute: 5, type: 1, date: '2027-05-01', status: 1, deviceStatus: '{' },
    { uuid: 'b', hour: 22, minute: 30, type: 5, cyclic: '2,7', status: 0 },
  ];
  await tap('服务器忙');
  expect(text()).toContain('8:05一次于2027-05-01执行22:30周一,六');

  const isOn = (time: string) => screen.getByLabelText(time).getAttribute('aria-checked');
  // A refused change must leave the first timer on. The second one is then allowed and flips from
  // 0 to 1.
  cloud.answers.changeTimerStatus = '服务器忙';
  await act(async () => void fireEvent.click(screen.getByLabelText('8:05')));
  expect(isOn('8:05')).toBe('true');
  cloud.answers.changeTimerStatus = undefined;
  await act(async () => void fireEvent.click(screen.getByLabelText('22:30')));
  expect(lastCommand()).toEqual({ uuid: 'b', status: 1 });
  expect(isOn('22:30')).toBe('true');

  cloud.answers.getTimer = [{ uuid: 'b', hour: 22, minute: 30, status: 0 }, { uuid: 'c' }];
  // The event makes the list ask again, so the new answer replaces the state that was switched
  // here. Timer 'c' has no time and shows dashes.
  await act(async () => eventBus.emit('PushMissedNotification'));
  expect(isOn('22:30'), 'switched off elsewhere since').toBe('false');
  expect(text()).toContain('-:--');
});
