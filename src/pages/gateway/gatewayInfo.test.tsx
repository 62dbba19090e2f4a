/*
 * Checks the protection settings of a controller. The two fault functions are called directly with
 * typed text and a limit; the screen is then driven through the mocked cloud, to see what it sends
 * and how it shows what it gets back.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, told } from '../../components/testScreen';
import GatewayInfo from './GatewayInfo';
import { currentFault, temperatureFault } from './protection';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

const tap = (words: string) => act(async () => screen.getByText(words).click());

// The hyphen both parts the bounds and marks a negative one, so '-20--5' runs from -20 to -5.
// Without a limit any number passes, but empty text and 'abc' are still refused.
test.each([
  ['40-85', ['40', '62.5', ' 85'], ['39', '5', '100']],
  ['-20-60', ['-20', '0'], ['-21', '61']],
  ['-20--5', ['-5'], ['0']],
  [undefined, ['500'], []],
])('a temperature within %s', (limit, good, bad) => {
  for (const text of good) expect(temperatureFault(text, limit)).toBeUndefined();
  for (const text of bad) expect(temperatureFault(text, limit)).toBe(`请输入${limit}之间的数值`);
  for (const text of ['', 'abc']) expect(temperatureFault(text, limit)).toBe('请输入数字');
});

// The limit itself is allowed and zero is not. It may come as text or as a number.
test('a current is above zero and at most the limit', () => {
  expect(['32', '0.5'].map((text) => currentFault(text, '32'))).toEqual([undefined, undefined]);
  for (const text of ['0', '-1', '33']) expect(currentFault(text, 32)).toBe('请先0-32之间的数值');
  expect(currentFault('500', undefined)).toBeUndefined();
});

test('a limit is sent as it was typed, and a reading of zero shows as unknown', async () => {
  cloud.answers.contronInfo = { type: '1', temperatureLimit: '40-85' };
  cloud.answers.contronQuery = { temperature: 0, sidesTemperature: '41' };
  const text = await open(GatewayInfo, { deviceId: 3, title: '控制器' });
  fireEvent.change(screen.getByPlaceholderText('40-85'), { target: { value: ' 70' } });
  await tap('保护温度设置');
  expect(lastCommand()).toEqual({ deviceId: 3, type: '1', temperature: ' 70' });
  expect(told()).toBe('操作成功');
  await tap('查询温度');
  // The temperature of 0 appears as a dash, while the '41' that came as text is shown with its
  // unit.
  expect(text()).toContain('保护温度:-两侧温度:41℃');
});

test('no channel is written before the controller said how they are', async () => {
  cloud.answers.contronInfo = { type: 3 };
  cloud.answers.contronQuery = '网络超时,请稍后重试';
  await open(GatewayInfo, { deviceId: 3, title: '控制器' });
  await tap('类型查询');
  await tap('类型配置');
  // The query failed, so 类型配置 sent nothing and the query is still the last request.
  expect(cloud.sent.at(-1)!.key).toBe('contronQuery');

  cloud.answers.contronQuery = { checkList: [{ index: '15' }, { index: 0 }] };
  await tap('类型查询');
  const ticked = () => screen.getAllByRole('checkbox', { checked: true }).map((each) => each.textContent);
  // Indexes count from zero and labels from one: '15' is channel 16 and 0 is channel 1.
  expect(ticked()).toEqual(['1', '16']);
  await tap('1');
  await tap('3');
  cloud.answers.contronQuery = '网络超时,请稍后重试';
  await tap('类型查询');
  await tap('类型配置');
  // Channel 1 was unticked and channel 3 ticked, which leaves 2 and 15, in rising order. The
  // failed query in between did not undo these taps.
  expect(lastCommand()).toEqual({ deviceId: 3, type: 3, checkList: [{ index: 2 }, { index: 15 }] });
});
