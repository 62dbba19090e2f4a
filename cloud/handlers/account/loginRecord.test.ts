/*
 * Checks who can see, end and delete the sign-ins of a house's members, and what disabling an
 * account does to them. `start` signs in an owner and a child, and returns helpers with which the
 * owner reads and changes the child's sign-ins. A phone learns that it was signed out from code
 * '300' on its next request.
 */
import { expect, test } from 'vitest';
import type { LoginRecord } from '../../../src/contract/account/loginRecord';
import { testCloud } from '../../testCloud';

const home = testCloud();
const phone = '13800138001';
const signedOut = { code: '300' };

async function start() {
  const [owner, child] = [await home.signIn(), await home.signIn(phone)];
  // The caller's own phone comes first in this list, so this is the record of the sign-in just
  // made.
  const { id } = (await child('/account/loginRecord')).result[0];
  // The thousands of a record's id are the account's id: 2001 gives 2.
  const accountId = Math.floor(id / 1000);
  const look = async () => (await owner('/account/memberLoginRecord_V2', { accountId })).result;
  const operate = (operation: object) =>
    owner('/account/memberLoginRecordOperation', { accountId, ...operation });
  return { owner, child, id, accountId, look, operate };
}

test('a phone that was signed out notices with its next request, and its record can be deleted', async () => {
  const { owner, child, id, look, operate } = await start();
  const other = await home.signIn(phone);
  const { data, onlineAccount } = await look();
  // The two sign-ins made here and the tablet, which is online from the start.
  expect(onlineAccount).toBe(3);
  const tablet = data.find(({ phoneModel }: LoginRecord) => phoneModel === 'Pad 11');

  // A record can't be deleted while its phone is online, so the same request succeeds only after
  // the sign-out below.
  expect(await owner('/account/deleteMemberLoginRecord', { id: tablet.id })).toMatchObject({ code: 1 });
  expect(await operate({ type: 3, status: 0, phoneId: tablet.phoneId })).toMatchObject({ result: true });
  await owner('/account/deleteMemberLoginRecord', { id: tablet.id });
  const left = await look();
  expect([left.onlineAccount, left.data.length]).toEqual([2, data.length - 1]);

  await child('/account/logout');
  expect(await child('/account/homePage')).toMatchObject(signedOut);
  // Signing out ends one phone's sign-in, not those of the account's other phones.
  expect(await other('/account/homePage')).toMatchObject({ code: 0 });
  expect((await look()).data.find((record: LoginRecord) => record.id === id)).toMatchObject({
    isOnline: false,
  });
});

test('a disabled account is signed out everywhere until it is enabled again', async () => {
  const { child, look, operate } = await start();
  // Type 1 concerns the whole account, so no phone is named.
  await operate({ type: 1, status: 0, phoneId: null });
  expect(await child('/account/homePage')).toMatchObject(signedOut);
  // The sign-in is refused, so there is no token to send requests with.
  const refused = await home.signIn(phone);
  expect(() => refused('/account/homePage')).toThrow();
  // Lists must have equal lengths to match, so the two empty objects also fix the number of
  // records at three.
  expect(await look()).toMatchObject({
    status: false,
    onlineAccount: 0,
    data: [{ deviceStatus: false }, {}, {}],
  });

  await operate({ type: 1, status: 1, phoneId: null });
  // Enabling the account doesn't bring back old tokens; the person has to sign in again.
  expect(await child('/account/homePage')).toMatchObject(signedOut);
  expect(await (await home.signIn(phone))('/account/homePage')).toMatchObject({ code: 0 });
});

test('a house cannot lock people out of other houses, nor out of their account once they have left', async () => {
  const { owner, accountId, operate } = await start();
  const uncle = await home.signIn('13800138002');
  const switchOff = { type: 1, status: 0, phoneId: null };
  // Account 3 is the uncle's, and he belongs to more than one house. The refusal leaves him signed
  // in, as the request after it shows.
  expect(await operate({ ...switchOff, accountId: 3 })).toMatchObject({
    msg: '该成员还属于其他房屋，不能停用其账号',
  });
  expect(await uncle('/account/homePage')).toMatchObject({ code: 0 });

  await operate(switchOff);
  // Nobody enables the account again: leaving the house that disabled it is enough for the next
  // sign-in to succeed.
  await owner('/account/memberPermission/delete', { id: accountId });
  expect((await home.signIn(phone)).token).toBeTruthy();
});

test('nobody can sign out members of a higher role', async () => {
  const { child, accountId } = await start();
  const administrator = await home.signIn('13800138002');
  const switchOff = { type: 1, status: 0, phoneId: null };
  // Each pair is a caller and the account to switch off: the child tries itself, and the
  // administrator tries account 1 and then its own, 3.
  for (const [ask, id] of [
    [child, accountId],
    [administrator, 1],
    [administrator, 3],
  ] as const) {
    expect(await ask('/account/memberLoginRecordOperation', { accountId: id, ...switchOff })).toMatchObject({
      code: 1,
    });
  }
  expect(await child('/account/memberLoginRecord_V2', { accountId })).toMatchObject({ code: 1 });
  // By the rule for ids, record 1002 belongs to account 1.
  expect(await administrator('/account/deleteMemberLoginRecord', { id: 1002 })).toMatchObject({ code: 1 });
});
