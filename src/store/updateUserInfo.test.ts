import { expect, test, vi } from 'vitest';
import { store } from '.';
import { askAhead } from '../network/callCloud';
import { postJson } from '../network/http';
import { overlayStack } from '../utils/overlays';
import { asManager } from './asManager';
import { enterHouse, updateUserInfo } from './updateUserInfo';

vi.mock('../network/http');

test('the latest request sets the rights; a refused one keeps them and shows nothing', async () => {
  const answers: ((answer: object) => void)[] = [];
  vi.mocked(postJson).mockImplementation(() => new Promise((resolve) => answers.push(resolve as never)));
  askAhead('homePage', {});
  const asked = [updateUserInfo(), updateUserInfo()];
  answers[1]({ code: 0, result: { memberType: 2 } });
  answers[0]({ code: 0, result: { memberType: 1, phone: '13800138000' } });
  await Promise.all(asked);
  expect(store.getState().userInfo).toEqual({ memberType: 2 });

  const renamed = updateUserInfo();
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

test('an unknown role is asked for until the cloud tells it', async () => {
  vi.useFakeTimers();
  await updateUserInfo({ memberType: undefined });
  for (const answer of [{ code: 5 }, { msg: 'no network' }, { code: 0, result: { memberType: 1 } }])
    vi.mocked(postJson).mockResolvedValueOnce(answer as never);
  await updateUserInfo();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(store.getState().userInfo).toMatchObject({ memberType: 1 });
  expect(vi.getTimerCount()).toBe(0);
});
