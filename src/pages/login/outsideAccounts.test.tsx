/*
 * Checks what an approval by WeChat may still cause when it comes after the waiting cover has
 * gone. Each case opens the login page, presses WeChat, leaves the app and returns, lets the cover
 * time out, does one other thing and only then delivers the approval. The requests that the cloud
 * got tell whether the approval was still taken: only plain waiting leads to thirdLogin.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud, press, tap } from '../../components/testScreen';
import { overlayStack } from '../../utils/overlays';
import Login from './Login';

/** The last callback that the kit of WeChat and QQ got. */
let answer: (code: number, account: object) => void;
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
// The code for phones, with a kit.
vi.mock('../../native/umShareModule', async () => {
  // Put in place before the real module is imported, so that it is there even for code that runs
  // at import.
  const { NativeModules } = await import('react-native');
  NativeModules.UMShareModule = {
    init: () => {},
    // Keeps the first callback, so that after QQ is pressed the late answer still goes to WeChat's
    // request.
    auth: (_: number, tell: typeof answer) => (answer ??= tell),
  };
  return vi.importActual('../../native/umShareModule.ts');
});

async function go(away: boolean) {
  // Has to come before the event, because listeners read the value while the event is handled.
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(away ? 'hidden' : 'visible');
  await act(async () => void document.dispatchEvent(new Event('visibilitychange')));
}

const isCovered = () => overlayStack.get().some(({ kind, open }) => kind === 'spinner' && open);

beforeEach(() => {
  playCloud();
  Object.assign(localStorage, { PersonalPrivacyProtocolShown: 'true', LoginProtocolAgreement: 'true' });
});

test.each<[string, string[], () => unknown]>([
  ['waits', ['thirdLogin'], () => {}],
  ['asks another app', [], () => press('QQ')],
  ['withdraws the agreement', [], () => press('同意用户协议和隐私政策')],
  ['leaves the page', [], cleanup],
  [
    'signs in with the password',
    ['login'],
    async () => {
      fireEvent.change(screen.getByPlaceholderText('请输入11位手机号'), { target: { value: '13800138000' } });
      fireEvent.change(screen.getByPlaceholderText('请输入6至16位密码'), { target: { value: 'home1234' } });
      // Never settles, so the password sign-in has no answer yet when the approval comes.
      cloud.answers.login = new Promise(() => {});
      await tap('登录');
    },
  ],
])('after a late approval by WeChat, who %s meanwhile has sent %j', async (_, sent, meanwhile) => {
  // Without this, ??= would keep the callback of the case before.
  answer = undefined as never;
  await open(Login, {});
  vi.useFakeTimers();
  await press('微信');
  await go(true);
  await go(false);
  expect(isCovered()).toBe(true);
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(isCovered()).toBe(false);
  await meanwhile();
  await act(async () => answer(200, { uid: '7' }));
  expect(cloud.sent.map(({ key }) => key)).toEqual(sent);
  cleanup();
  await vi.advanceTimersByTimeAsync(1000);
  vi.useRealTimers();
});
