/*
 * Checks which timers of the house can still be switched, depending on the clock, on the day they
 * stand under and on the order of the days. The clock is held at 09:05 on a fixed day, `entry`
 * builds timers that are on, and `switches` reads each visible switch as its label and state.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { eventBus } from '../../utils/eventBus';
import { cloud, lastCommand, open, playCloud } from '../../components/testScreen';
import TimingManager from './TimingManager';

vi.mock('../../network/callCloud');
beforeEach(() => {
  playCloud();
  // Only `Date` is faked, so timeouts and promises run as usual. The written offset fixes the
  // instant whatever the time zone of the machine.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-01-01T09:05+08:00') });
});
afterEach(() => void vi.useRealTimers());

const entry = (time: string, timerId: number | string, name = '壁灯') => ({
  time,
  timerId,
  name,
  status: '1',
});
/**
 * Gives an empty list when there are no switches, where a `getAll` query would throw.
 */
const switches = () =>
  screen.queryAllByRole('switch').map((each) => `${each.ariaLabel} ${each.getAttribute('aria-checked')}`);

test('timers that are over today have no switch, and a timer is switched on all of its days', async () => {
  // Timer 2 has a number as id today and a text tomorrow, and must still count as one timer. The
  // empty `other` shows as a bare heading, while the undefined `three` is left out.
  cloud.answers.getTimerTimeAxis = {
    one: [entry('09:04', 1), { ...entry('09:05', 2), floor: '1F', room: '阳台' }],
    two: [entry('09:04', 1), entry('09:05', '2')],
    three: undefined,
    other: [],
  };
  const text = await open(TimingManager, {});
  expect(text()).toBe('定时管理今天09:04整屋壁灯09:051F阳台壁灯明天09:04整屋壁灯09:05整屋壁灯以后没有更多了');
  expect(switches()).toEqual(['09:05 壁灯 true', '09:04 壁灯 true', '09:05 壁灯 true']);

  // Taps today's entry; the one for tomorrow has the same label and has to follow.
  const tap = () => act(async () => void fireEvent.click(screen.getAllByLabelText('09:05 壁灯')[0]!));
  cloud.answers.setTimerEnable2 = '服务器忙';
  await tap();
  expect(switches()).toHaveLength(3);
  expect(switches().join()).not.toContain('false');
  cloud.answers.setTimerEnable2 = undefined;
  await tap();
  expect(lastCommand()).toEqual({ id: 2, status: 0 });
  expect(switches()).toEqual(['09:05 壁灯 false', '09:04 壁灯 true', '09:05 壁灯 false']);
});

test('each answer decides anew which timers are over: after a night those of the new day are still ahead', async () => {
  cloud.answers.getTimerTimeAxis = { one: [entry('08:00', 1), entry('10:00', 2)] };
  await open(TimingManager, {});
  expect(switches()).toEqual(['10:00 壁灯 true']);
  // Moving the clock alone changes nothing on the page. The event after it brings a new answer,
  // and 08:00 is then compared with 07:00 instead of 09:05.
  vi.setSystemTime(new Date('2027-01-02T07:00+08:00'));
  await act(async () => eventBus.emit('PushMissedNotification'));
  expect(switches()).toEqual(['08:00 壁灯 true', '10:00 壁灯 true']);
});

test('nothing is over where today does not come first', async () => {
  // The order of the keys matters: `one` comes second, so even its 07:00 keeps a switch at 09:05.
  cloud.answers.getTimerTimeAxis = { three: [entry('08:00', 1)], one: [entry('07:00', 2)] };
  await open(TimingManager, {});
  expect(switches()).toHaveLength(2);
});

test('a house without timers says so, one that cannot be asked offers to try again', async () => {
  cloud.answers.getTimerTimeAxis = '服务器忙';
  const text = await open(TimingManager, {});
  // No answer value now counts as a house without timers, so the retry ends in the empty notice.
  cloud.answers.getTimerTimeAxis = undefined;
  await act(async () => screen.getByText('服务器忙').click());
  expect(text()).toContain('暂无定时');
});
