/*
 * Two tests open the share list against a played cloud and compare what it shows, tells and sends.
 * The first is about the state of a share at a given time, the second about the order in which a
 * share is created and sent to WeChat.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud, told } from '../../components/testScreen';
import { UMShareModule } from '../../native/umShareModule';
import Share from './Share';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

const record = { name: '保洁', createTime: 1, startDate: '1000', endDate: '2000', status: '1' };

test('a share holds from its first to its last moment, by the clock of the cloud', async () => {
  // The record runs from 1000 to 2000, both included: 999 has not begun, 2001 is over, and the two
  // between keep a switch. Strings and numbers must both work.
  const times = ['999', 1000, '2000', 2001];
  cloud.answers.shareList = times.map((serverTime, id) => ({ ...record, id, serverTime }));
  const text = await open(Share, { id: 5, shareType: 4, houseData: { name: '湖畔' } });
  expect(text()).toMatch(/湖畔分享到微信4个.*未开始.*已失效/);
  const switches = screen.getAllByRole('switch');
  expect(switches).toHaveLength(2);
  await act(async () => switches[1].click());
  // The second switch belongs to id 2. Its update comes last but one, because the list is asked
  // again afterwards.
  expect(cloud.sent.at(-2)).toEqual({ key: 'updateShare', body: { id: 2, status: 0 } });
  expect(cloud.sent.at(-1)?.key, 'only the list moves the switch').toBe('shareList');
});

test('no right is given without a card to send, and every card has a key of its own', async () => {
  const send = vi.spyOn(UMShareModule, 'shareToMinProgram').mockResolvedValue(true);
  const shareData = { shareTitle: '灯', miniprogramLink: '' };
  await open(Share, { id: 5, shareType: 1, shareData });
  const share = () => act(async () => screen.getByText('分享到微信').click());
  await share();
  expect(told()).toBe('分享链接为空，请稍后再试');
  // Only the list was asked for so far: an empty link stops the tap before `addShare`.
  expect(cloud.sent).toHaveLength(1);

  shareData.miniprogramLink = 'pages/a?b=1';
  await share();
  expect(told()).toBe('创建分享失败，请稍后重试');
  expect(send).not.toHaveBeenCalled();
  cloud.answers.addShare = true;
  await share();
  await share();
  const keys = cloud.sent.flatMap(({ key, body }) => (key === 'addShare' && 'uuid' in body ? body.uuid : []));
  // Three taps reached `addShare`, the refused one included, and none may reuse a key.
  expect(new Set(keys).size).toBe(3);
  expect(keys.at(-1)).toMatch(/^[\w-]{36}$/);
  expect(send).toHaveBeenLastCalledWith({
    shareTitle: '灯',
    miniprogramLink: `pages/a?b=1?source=1&id=5&shareId=${keys.at(-1)}`,
  });
});
