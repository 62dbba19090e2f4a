/*
 * Checks a grant from both sides: the household that reads or cancels it, and the staff who enter
 * its number. The screens run against the played cloud with mocked navigation. Leaving a page
 * therefore shows up as a call of `pop` or `replace`, and a refusal as the absence of one.
 */
import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, tap } from '../../components/testScreen';
import AfterInterface from './AfterInterface';
import AfterLogInfo from './AfterLogInfo';

const navigation = { pop: vi.fn(), replace: vi.fn(), isOpen: () => true };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud');
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
  playCloud();
});

// The state may be a number or digits, as in the second row. State 9 is unknown and falls back to
// the granted days.
test.each([
  [1, ['待调试员服务', '90017', '复制', '取消申请'], ['开始时间']],
  ['2', ['售后服务中', '90017', '开始时间'], ['复制', '取消申请']],
  [3, ['售后服务结束', '开始时间'], ['90017', '取消申请']],
  [4, ['售后服务取消'], ['90017', '开始时间', '取消申请']],
  [9, ['授权时长2天'], ['90017', '取消申请']],
])('a grant in state %s says what matters now', async (status, shown, hidden) => {
  // The record is complete in every row, so what is hidden is hidden by the state alone.
  const dataInfo = { id: 5, status, authCode: '90017', authDays: 2, debugStartTime: '2026-07-01' };
  const text = (await open(AfterLogInfo, { dataInfo }))();
  for (const words of shown) expect(text).toContain(words);
  for (const words of hidden) expect(text).not.toContain(words);
});

test('a grant is called off once, and stays when that was refused', async () => {
  const callBack = vi.fn();
  await open(AfterLogInfo, { dataInfo: { id: 5, status: 1 }, callBack });
  cloud.answers.debugCancel = '已开始调试';
  await tap('取消申请');
  expect(navigation.pop).not.toHaveBeenCalled();
  cloud.answers.debugCancel = undefined;
  await tap('取消申请');
  await tap('取消申请');
  // The refused attempt and the accepted one. The third tap sends nothing.
  expect(cloud.sent).toHaveLength(2);
  expect([callBack, navigation.pop].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test('a number that was refused can be read again beside the reason', async () => {
  await open(AfterInterface, {});
  await tap('提交');
  expect(cloud.sent).toEqual([]);
  // The spaces are cut off here: the command carries 90017.
  fireEvent.change(screen.getByPlaceholderText('请输入服务号'), { target: { value: ' 90017 ' } });
  cloud.answers.debugHandle = '服务号无效';
  await tap('提交');
  expect(screen.getByText('服务号无效')).toBeTruthy();
  // Closes only the message. The number is still in the field, so it can be sent again without
  // typing.
  await tap('确定');
  cloud.answers.debugHandle = undefined;
  await tap('提交');
  expect(lastCommand()).toEqual({ authCode: '90017' });
  expect(navigation.replace).toHaveBeenCalledWith('AfterConfirmInfo');
});
