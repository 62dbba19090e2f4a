/*
 * Plays the whole life of a grant against a test cloud: who may create, cancel and use one, and
 * when access ends. Requests go through signed-in accounts, and the answer's code tells success
 * (0) from refusal. Access itself is judged by the list of houses that the staff account gets, and
 * the cloud's clock is moved on instead of waiting.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const home = testCloud();
const day = 86_400_000;

test('a grant opens the house to the engineer who enters its number, for as many days as it says', async () => {
  const [owner, member, staff] = [
    await home.signIn(),
    await home.signIn('13800138001'),
    await home.signIn('13700137000'),
  ];
  const houses = async () =>
    (await staff('/after/service/houses')).result.listhouse.map(({ name }: { name: string }) => name);
  const create = async (authDays: number, by = owner) => by('/debug/create', { authDays });
  expect(await create(4)).toMatchObject({ code: 1 });
  expect(await create(1, member)).toMatchObject({ code: 1 });
  const [{ result: first }, { result: second }] = [await create(1), await create(2)];
  // The list is sorted newest first, so this is the grant for two days, and the first grant
  // follows at index 1.
  const newest = async () => (await owner('/debug/list')).result[0];
  const { id } = await newest();

  expect(await member('/debug/cancel', { id })).toMatchObject({ code: 1 });
  expect(await owner('/debug/cancel', { id })).toMatchObject({ code: 0 });
  // This grant was just cancelled, so its number no longer works even for staff.
  expect(await staff('/debug/handle', { authCode: second })).toMatchObject({ code: 1 });
  // The number is still valid here, so the refusal is due to the owner not being staff.
  expect(await owner('/debug/handle', { authCode: first })).toMatchObject({ code: 1 });
  expect(await houses()).not.toContain('云栖花园');
  expect(await staff('/debug/handle', { authCode: first })).toMatchObject({ code: 0 });
  expect(await houses()).toContain('云栖花园');
  const begun = (await owner('/debug/list')).result[1];
  expect(begun).toMatchObject({ status: 2, authCode: first, debugStartTime: expect.any(String) });
  // A grant in use can't be cancelled any more; it runs until its time is over.
  expect(await owner('/debug/cancel', { id: begun.id })).toMatchObject({ code: 1 });

  // The grant is for one day, so a second more than a day is enough for its timer to fire.
  home.cloud.pass({ ms: day + 1000 });
  expect(await houses()).not.toContain('云栖花园');
  expect((await owner('/debug/list')).result[1].status).toBe(3);
});

test('the number of a grant cannot be guessed by trying', async () => {
  const [owner, staff] = [await home.signIn(), await home.signIn('13700137000')];
  const { result: authCode } = await owner('/debug/create', { authDays: 1 });
  // Uses up the five wrong guesses within an hour. Real numbers have eight digits, so '0' to '4'
  // can't hit one by chance.
  for (let tries = 0; tries < 5; tries++) await staff('/debug/handle', { authCode: `${tries}` });
  expect(await staff('/debug/handle', { authCode })).toMatchObject({ code: 1 });
});

test('only the owner and administrators can let an engineer in, whose access ends with their own', async () => {
  const [owner, administrator, staff] = [
    await home.signIn(),
    await home.signIn('13800138002'),
    await home.signIn('13700137000'),
  ];
  const grant = async (by: typeof owner) => (await by('/debug/create', { authDays: 1 })).result;
  // Both grants are made before the administrator is removed: one shows that an administrator may
  // let somebody in, the other stays unused for the last check.
  const [first, second] = [await grant(administrator), await grant(administrator)];
  expect(await staff('/debug/handle', { authCode: first })).toMatchObject({ code: 0 });
  // Three days is an accepted length, so the refusal depends on who asks.
  expect(await staff('/debug/create', { authDays: 3 })).toMatchObject({ code: 1 });

  const members = (await owner('/account/memberPermission/list')).result;
  const { id } = members.find(({ phone }: { phone: string }) => phone === '13800138002');
  expect(await owner('/account/memberPermission/delete', { id })).toMatchObject({ code: 0 });
  // This grant was neither used nor cancelled, so it fails just because its host is no longer in
  // the house.
  expect(await staff('/debug/handle', { authCode: second })).toMatchObject({ code: 1 });
});
