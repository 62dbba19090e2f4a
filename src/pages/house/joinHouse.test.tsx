/*
 * Tests the invitation screen with a replaced cloud and a watched `pop`: a complete code sends one
 * command and closes the screen after success, while an unusable code can only be left.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud, told } from '../../components/testScreen';
import JoinHouse from './JoinHouse';

const pop = vi.fn();
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ pop }),
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(() => {
  playCloud();
  pop.mockClear();
});

const tap = (words: string) => act(async () => screen.getByText(words).click());

test('an invitation is followed once, and stays on screen when it is refused', async () => {
  cloud.answers.memberJion = '邀请已过期';
  await open(JoinHouse, { qrCode: '{"accountId":7,"houseId":"3","uniqueKey":"k","more":1}' });
  await tap('立即加入');
  expect(pop).not.toHaveBeenCalled();
  cloud.answers.memberJion = undefined;
  // Two clicks before any answer must give one command.
  await act(async () => [1, 2].forEach(() => screen.getByText('立即加入').click()));
  // The refused attempt is skipped. `accountId` travels as `parentAccountId`, and the extra field
  // `more` is dropped.
  expect(cloud.sent.slice(1)).toEqual([
    { key: 'memberJion', body: { houseId: '3', parentAccountId: 7, uniqueKey: 'k' } },
  ]);
  expect(told()).toBe('加入成功，可在 "我的房屋" 中查看');
  expect(pop).toHaveBeenCalledOnce();
});

// '5' and 'null' are valid JSON without any fields, and the object lacks its `uniqueKey`, so each
// kind of incomplete code is covered.
test.each(['ScanCodeJoinHouse', '5', 'null', '{"accountId":7,"houseId":3}', undefined])(
  'the code %j invites to nothing',
  async (qrCode) => {
    const text = await open(JoinHouse, { qrCode });
    expect(text()).toContain('二维码解析错误，请确认后再尝试扫码');
    await tap('退出');
    expect(pop).toHaveBeenCalledOnce();
    expect(cloud.sent).toEqual([]);
  },
);
