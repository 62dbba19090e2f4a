/*
 * Tests the lists of phones that have signed in, for the account itself and for a member, and the
 * empty state of several pages. Answers are laid out in `cloud.answers` before a page opens, and
 * `cloud.sent` keeps the requests in order, so the tests can tell what was sent and whether a list
 * was read again.
 */
import { screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, tap } from '../../components/testScreen';
import { PhoneInfo } from '../../native/phoneInfo';
import { PictureChoice } from '../../components/ask/PictureChoice';
import AccountLoginRecord from './AccountLoginRecord';
import MemberLoginRecord from './MemberLoginRecord';
import WechatBind from './WechatBind';

vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(playCloud);

const asked = (key: string) => cloud.sent.filter((each) => each.key === key).length;

test('this phone is marked where the cloud puts it first, and left out elsewhere', async () => {
  // The first and third records carry this phone's id; only the first may show.
  const own = { id: 1, phoneId: PhoneInfo.getPhoneId(), deviceName: '新手机', isOnline: true };
  // `'0'` is truthy as text yet must read as offline. The time is text too, in milliseconds:
  // midnight UTC at the start of 2026, so the expected date holds in UTC and in zones ahead of it.
  const other = {
    id: 2,
    phoneId: 'other',
    deviceName: '平板',
    isOnline: '0',
    loginTimespan: '1767225600000',
  };
  cloud.answers.loginRecord = [own, other, { ...own, id: 3, deviceName: '从前' }];
  const text = await open(AccountLoginRecord, {});
  expect(text()).toMatch(/本机.*新手机.*2026-01-01.*离线.*平板/);
  expect(text()).not.toContain('从前');
});

// No answer is prepared. `PictureChoice` is wrapped because it needs a `request`.
test.each([AccountLoginRecord, WechatBind, () => <PictureChoice request="getRoomPicture" />])(
  'an answer with nothing in it leaves no blank page',
  async (Screen) => {
    const text = await open(Screen, {});
    expect(text()).toContain('暂无数据');
  },
);

test("a member's phone is signed out after a question, its record goes at once, and only changes reload the list", async () => {
  cloud.answers.memberLoginRecord = {
    phone: '13905718826',
    status: true,
    data: [
      { id: 1, phoneId: 'a', isOnline: 1, deviceStatus: false },
      { id: 2, phoneId: 'b' },
    ],
  };
  const text = await open(MemberLoginRecord, { id: 7 });
  expect(text()).toContain('0/2');
  // Record 2 has no `deviceStatus` and must not count as disabled.
  expect(screen.getAllByLabelText('已停用')).toHaveLength(1);

  // The first tap only raises the question, so nothing is sent until the second confirms it.
  await tap('踢出');
  expect(asked('memberLoginRecordOperation')).toBe(0);
  await tap('踢出');
  expect(lastCommand()).toEqual({ type: 3, status: 0, accountId: 7, phoneId: 'a' });
  // Still the one request from opening the page: signing a phone out doesn't read the list again.
  expect(asked('memberLoginRecord')).toBe(1);

  cloud.answers.memberLoginRecordOperation = true;
  await tap('停用');
  await tap('停用');
  // `phoneId` is null because this switch names no single phone.
  const switchOff = { type: 1, status: 0, accountId: 7, phoneId: null };
  // The command is last but one, since the reload of the list follows it.
  expect(cloud.sent.at(-2)?.body).toEqual(switchOff);
  expect(asked('memberLoginRecord')).toBe(2);

  await tap('删除');
  // Deleting goes by the record's `id`, not by `phoneId`, and again something is sent after it.
  expect(cloud.sent.at(-2)).toEqual({ key: 'deleteMemberLoginRecord', body: { id: 2 } });
});
