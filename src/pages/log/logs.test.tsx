/*
 * Renders the log screens and checks what they show, which commands they send and which parameters
 * they push towards the detail page. Each test first fills `cloud.answers`, because the screens
 * ask for their rows on opening, and then works through the visible words. Navigation and the
 * cloud call are mocked, so `push` and `lastCommand` hold the evidence.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press } from '../../components/testScreen';
import Logs from './Logs';
import LogsHub from './LogsHub';

const push = vi.fn();
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ push }),
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(playCloud);

const tap = (words: string) => act(async () => screen.getByText(words).click());
const [friday, saturday] = [
  { date: '01-01', week: '星期五' },
  { date: '01-02', week: '星期六' },
];
/**
 * Gives the second argument of the latest push, the route parameters, or undefined if nothing was
 * pushed yet.
 */
const detail = () => push.mock.lastCall?.[1];

test('a stopped timer shows as stopped in all its rows, once the cloud has agreed', async () => {
  const lamp = { name: '壁灯', timerId: 7 };
  // The same timer comes as number 7 and as text '7', and `perform` as 1 and '1'; the screen has
  // to treat both forms alike.
  cloud.answers.logsList = [
    { ...saturday, ...lamp, time: '18:45', memo: '定时打开', perform: 1 },
    { ...friday, ...lamp, time: '23:00', memo: '定时关闭', perform: '1', timerId: '7' },
    { ...friday, ...lamp, time: '18:45', memo: '打开', sourceName: '定时' },
    { ...friday, time: '08:02', name: '门锁', memo: '开锁', perform: 0 },
  ];
  const text = await open(Logs, { title: '设备日志', type: 1 });
  const [ahead, past] = ['01-02星期六18:45壁灯定时打开', '18:45壁灯-打开定时'];
  // A date stands once above its rows: 01-01 is not repeated for the 18:45 and 08:02 rows.
  expect(text()).toContain(`${ahead}停用01-01星期五23:00壁灯定时关闭停用${past}08:02门锁-开锁`);

  cloud.answers.updateTimerStatus = '您无权操作';
  await press('停用 23:00 壁灯');
  expect(text()).not.toContain('已停用');
  // Without the refusal in the answers, the same press goes through.
  delete cloud.answers.updateTimerStatus;
  await press('停用 23:00 壁灯');
  expect(lastCommand()).toEqual({ status: 2, timerId: '7' });
  // The past run of timer 7 is marked too, while the door lock row, which has no `timerId`, stays
  // as it was.
  expect(text()).toContain(`${ahead}已停用01-01星期五23:00壁灯定时关闭已停用${past}已停用08:02门锁-开锁`);

  await tap('定时打开');
  expect(detail()).toMatchObject({
    title: '壁灯日志详情',
    content: '壁灯-定时打开',
    type: '定时',
    operator: '无',
  });
});

test('scenes, devices and automations have a tab each; automations show only what they did', async () => {
  const entry = { ...friday, time: '18:12', name: '日落后亮灯', memo: '主灯打开', operator: '林岫' };
  // Friday returns after Saturday, so its date has to appear a second time instead of the rows
  // being merged or sorted.
  cloud.answers.logsList = [entry, { ...entry, ...saturday }, entry];
  const text = await open(LogsHub, {});
  expect(lastCommand()).toEqual({ type: 2, page: 1, isShowTimer: false });
  const row = (day: typeof friday, words: string) => `${day.date}${day.week}${words}`;
  const rows = (words: string) => [friday, saturday, friday].map((day) => row(day, words)).join('');
  expect(text()).toContain(rows('日落后亮灯-主灯打开18:12林岫'));
  await tap('智能');
  expect(text()).toContain(rows('主灯打开18:12'));
  await act(async () => screen.getAllByText('主灯打开')[0]!.click());
  expect(detail()).toMatchObject({ content: '主灯打开', operator: '无' });
});

test('the log of a single automation has no tabs', async () => {
  const text = await open(LogsHub, { title: '智能日志', type: 3, businessId: 12 });
  expect(lastCommand()).toEqual({ type: 3, businessId: 12, page: 1, isShowTimer: false });
  // Comparing the whole text, not a part of it, proves that no tab labels are drawn.
  expect(text()).toBe('智能日志暂无日志');
});
