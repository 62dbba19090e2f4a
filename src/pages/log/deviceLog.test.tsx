/*
 * Tests the device log on a rendered screen, with the cloud's answers set by each test in
 * `cloud.answers`. Navigation's `push` is a mock, so the parameters for the detail page can be
 * read from its calls.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, told } from '../../components/testScreen';
import DeviceLog from './DeviceLog';

const push = vi.fn();
// Only `useNavigation` is replaced; the rest of the module stays real. Vitest hoists this call
// above `push`, which works because `push` is read only when the hook runs.
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ push }),
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(playCloud);

const tap = (words: string) => act(async () => screen.getByText(words).click());

test('an entry opens with what is known of it', async () => {
  const day = { date: '2027-03-01', week: '星期一' };
  // The first entry lacks an operator, the second a time and a name, so the expected parameters
  // below cover the fallbacks: 无, an empty time and a title without a name.
  cloud.answers.logsList = [
    { ...day, time: '21:36', name: '主灯', memo: '打开', sourceName: '场景', sourceBusinessName: '晚安' },
    { ...day, memo: '关闭', sourceName: '手机App', operator: '林岫', operatorMobile: '138****8000' },
  ];
  const text = await open(DeviceLog, { businessId: 5, type: 1, name: '主灯' });
  expect(text()).toContain('2027-03-01星期一打开21:36场景:晚安关闭手机App林岫-138****8000');
  expect(text()).not.toContain('全部按键');
  await tap('打开');
  await tap('关闭');
  const time = { dateText: '2027-03-01', timeText: '21:36' };
  expect(push.mock.calls.map(([, params]) => params)).toEqual([
    { ...time, title: '主灯日志详情', content: '打开', type: '场景: 晚安', operator: '无' },
    {
      ...time,
      timeText: '',
      title: '日志详情',
      content: '关闭',
      type: '手机App',
      operator: '林岫-138****8000',
    },
  ]);
});

test("a panel's log is narrowed to a key, once its keys are known", async () => {
  const text = await open(DeviceLog, { businessId: 5, type: 1, name: '面板', attributeType: 'zigbee-panel' });
  expect(text()).toContain('暂无日志');
  await tap('全部按键');
  // No keys were answered, and this is not remembered, so the next press asks again and finds the
  // key set below.
  expect(told()).toBe('暂无按键数据');

  cloud.answers.getCurrentZigbeePanelButtonList = { ledList: [{ id: 51, name: '回家' }] };
  await tap('全部按键');
  await tap('确定');
  // The key's id 51 has taken the place of the panel's 5.
  expect(lastCommand()).toEqual({ businessId: 51, type: 1, page: 1, isShowTimer: false });
  // `getByText` throws when nothing matches, so the call itself is the check that the filter shows
  // the key.
  screen.getByText('回家', { selector: '[role="button"] *' });
});
