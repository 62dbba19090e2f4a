import { expect, test, vi } from 'vitest';
import { store } from '.';
import { askAhead } from '../network/callCloud';
import { postJson } from '../network/http';
import { overlayStack } from '../utils/overlays';
import { updateUserInfo } from './updateUserInfo';

vi.mock('../network/http');

test('the rights are those of the latest question; without an answer they stay, and nothing is said', async () => {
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
