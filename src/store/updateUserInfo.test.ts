/*
 * Tests how a person's role gets from cloud answers into the store, and how asManager then opens
 * an action, explains a refusal or opens nothing. The mocked postJson plays the cloud. The store
 * and the state of requests belong to modules and outlive a test, so order matters: the first test
 * needs an empty store, and the others begin by clearing the fields they depend on.
 */
import { expect, test, vi } from 'vitest';
import { store } from '.';
import { askAhead } from '../network/callCloud';
import { postJson } from '../network/http';
import { overlayStack } from '../utils/overlays';
import { asManager } from './asManager';
import { roleOf } from './role';
import { enterHouse, updateUserInfo } from './updateUserInfo';

vi.mock('../network/http');

test('the latest request sets the rights; a refused one keeps them and shows nothing', async () => {
  const answers: ((answer: object) => void)[] = [];
  vi.mocked(postJson).mockImplementation(() => new Promise((resolve) => answers.push(resolve as never)));
  askAhead('homePage', {});
  const asked = [updateUserInfo(), updateUserInfo()];
  answers[1]({ code: 0, result: { memberType: 2 } });
  // The older request answers last. Storing it would bring in its phone and make the person an
  // administrator.
  answers[0]({ code: 0, result: { memberType: 1, phone: '13800138000' } });
  await Promise.all(asked);
  expect(store.getState().userInfo).toEqual({ memberType: 2 });

  const renamed = updateUserInfo();
  // Happens while the request is under way, so it is noted and applied again to the answer, which
  // still holds the old name.
  void updateUserInfo({ username: '小林' });
  answers[2]({ code: 0, result: { username: '林', memberType: 2 } });
  await renamed;
  expect(store.getState().userInfo).toEqual({ memberType: 2, username: '小林' });

  const refused = updateUserInfo();
  answers[3]({ code: 5, msg: '忙' });
  await refused;
  expect(store.getState().userInfo).toEqual({ memberType: 2, username: '小林' });
  expect(overlayStack.get()).toEqual([]);
});

test('nobody manages a house until the cloud has told their role in that house', async () => {
  const open = vi.fn();
  const manage = (answer: object) => {
    vi.mocked(postJson).mockResolvedValue(answer as never);
    return asManager('您是普通成员', open);
  };
  const alerts = () => overlayStack.get().filter(({ kind }) => kind === 'alert');
  await updateUserInfo({ houseId: 1, memberType: undefined });
  await manage({ code: 5, msg: '忙' });
  expect([open.mock.calls.length, alerts()]).toEqual([0, []]);
  await manage({ code: 0, result: { houseId: '1', memberType: 1 } });
  // The ids 1 and '1' mean the same house, so the role stays and asManager opens at once, without
  // asking for the refused answer.
  enterHouse(1);
  await manage({ code: 5 });
  expect(open).toHaveBeenCalledTimes(2);

  vi.mocked(postJson).mockResolvedValue({ code: 5 } as never);
  enterHouse(2);
  await manage({ code: 0, result: { houseId: 2, memberType: 2 } });
  expect(open).toHaveBeenCalledTimes(2);
  expect(alerts()).toHaveLength(1);
  // Made an administrator since.
  await manage({ code: 0, result: { memberType: 1 } });
  expect(open).toHaveBeenCalledTimes(3);
});

test('a role that the cloud does not name stays in its house, and only ordinary members are held back', async () => {
  const open = vi.fn();
  const canCreate = async () => {
    open.mockClear();
    await asManager('', open);
    return open.mock.calls.length > 0;
  };
  await updateUserInfo({ houseId: undefined, memberType: undefined });
  // Where an answer names no memberType, withRole puts 0 for a new house, which reads as member
  // but is not held back. In the same house it keeps the 2 or the ownership already known.
  for (const [result, role, creates] of [
    [{ houseId: 1 }, 'member', true],
    [{ houseId: 1, memberType: 2 }, 'member', false],
    [{ houseId: '1', unreadMessage: 3 }, 'member', false],
    [{ houseId: 2 }, 'member', true],
    [{ houseId: 2, isHouseHolder: 1 }, 'owner', true],
    [undefined, 'owner', true],
    [{ houseId: 3, memberType: 1 }, 'administrator', true],
  ] as const) {
    vi.mocked(postJson).mockResolvedValue({ code: 0, result } as never);
    await updateUserInfo();
    expect([roleOf(store.getState().userInfo), await canCreate()]).toEqual([role, creates]);
  }
  // Removed from their only house.
  vi.mocked(postJson).mockResolvedValue({ code: 0, result: { phone: '13800138000' } } as never);
  // With no house id in the store or the answer, withRole adds no role, so it stays unknown and
  // nothing may be created.
  enterHouse(undefined);
  expect([await canCreate(), roleOf(store.getState().userInfo)]).toEqual([false, undefined]);
});

test('an unknown role is asked for until the cloud tells it', async () => {
  vi.useFakeTimers();
  await updateUserInfo({ memberType: undefined });
  for (const answer of [{ code: 5 }, { msg: 'no network' }, { code: 0, result: { memberType: 1 } }])
    vi.mocked(postJson).mockResolvedValueOnce(answer as never);
  await updateUserInfo();
  // The retries run after 10 and 20 seconds. The second brings the role, so no timer is left.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(store.getState().userInfo).toMatchObject({ memberType: 1 });
  expect(vi.getTimerCount()).toBe(0);
});
