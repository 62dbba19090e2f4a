/*
 * Runs the account handlers through a test cloud, from closing an account to switching roles and
 * unbinding outside sign-ins. Each test signs in for itself and calls the function it gets with a
 * path and a body; without an argument the sign-in is that of 13800138000.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test('closing an account deletes its houses, and its phone number is unknown from then on', async () => {
  const [ask, child, father] = await Promise.all([signIn(), signIn('13800138001'), signIn('13800138005')]);
  await ask('/account/cancellation');
  expect(await ask('/account/homePage')).toMatchObject({ code: '300' });
  expect((await child('/house/list')).result.listhouse).toEqual([]);
  // The closed account was only a member of the father's house, which stays.
  expect((await father('/account/memberPermission/list')).code).toBe(0);

  const body = { mobile: '13800138000', type: 1, uuid: '' };
  expect(await child('/public/validate/sendMsg/v2', body)).toMatchObject({ msg: '该手机号尚未注册' });
});

test('only after-sales staff can switch roles, and nobody can remove their last way to sign in', async () => {
  const [staff, user] = [await signIn('13800138004'), await signIn()];
  await staff('/account/platform/switch', { platform: 1 });
  expect((await staff('/account/homePage')).result.platform).toBe(1);
  // The answer comes from being after-sales staff, not from the role in use, so it is still 2
  // after the switch to platform 1.
  expect((await staff('/account/settings/check', { type: 1 })).result).toEqual({ accountRole: 2 });
  expect(await user('/account/platform/switch', { platform: 2 })).toMatchObject({ code: 1 });

  await user('/account/thirdUnBind', { type: 0 });
  expect((await user('/account/homePage')).result).toMatchObject({ bindQQ: 0, bindWechat: 1, bindApple: 1 });
  // This account's phone is no mobile number, so without its outside identity nothing would be
  // left to sign in with.
  const phoneless = await signIn('apple-00001');
  expect(await phoneless('/account/thirdUnBind', { type: 3 })).toMatchObject({ code: 1 });
});
