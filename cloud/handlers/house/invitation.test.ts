/*
 * Checks how people join a house by QR code and how a house passes to a new owner. Invitations are
 * read back from the served picture, so drawing it, serving it and its text format are covered
 * along with the joining. Accounts act through the functions that signing in yields, and the
 * cloud's clock is moved forward to let an invitation expire.
 */
import { expect, test } from 'vitest';
import { readCode } from '../../../tools/readCode';
import { testCloud } from '../../testCloud';

const home = testCloud();
type Ask = Awaited<ReturnType<typeof home.signIn>>;

const friend = '13800138003';

/** Reads an invitation's QR code, and answers it in the form that the invited phone sends. */
async function invite(ask: Ask, houseId: number) {
  const { url } = (await ask('/member/qr/generate', { houseId, type: 1 })).result;
  const text = readCode(Buffer.from(await (await fetch(url)).arrayBuffer()))!;
  expect(text).toContain('ScanCodeJoinHouse');
  // The code calls the inviter accountId, but the join request expects parentAccountId; the other
  // fields pass through unchanged.
  const { accountId, ...invitation } = JSON.parse(text);
  return { ...invitation, parentAccountId: accountId };
}
const housesOf = async (ask: Ask) =>
  (await ask('/house/list')).result.listhouse.map(({ name }: { name: string }) => name);

test('everybody who scans an invitation joins as an ordinary member and keeps their own house', async () => {
  // The friend starts without a house and the other account already lives in house 4, which covers
  // both sides of the choice of current house.
  const [owner, next] = [await home.signIn(), await home.signIn('13800138005')];
  const invitation = await invite(owner, 2);
  for (const joining of [await home.signIn(friend), next]) {
    expect(await joining('/member/join', invitation)).toMatchObject({ code: 0 });
    expect(await housesOf(joining)).toContain('西湖小寓');
    // Scanning twice is refused because of the membership and not because the key is used up: the
    // next account still joins with the same invitation.
    expect(await joining('/member/join', invitation)).toMatchObject({ msg: '您已是该房屋的成员' });
  }
  expect((await next('/account/homePage')).result).toMatchObject({ houseId: 4 });
  // Joining gives no right to invite others, as an ordinary member isn't a host.
  expect(await next('/member/qr/generate', { houseId: 2, type: 1 })).toMatchObject({ code: 1 });
});

test('an invitation that is old, foreign or made up lets nobody in', async () => {
  const [owner, administrator] = [await home.signIn(), await home.signIn('13800138002')];
  const joining = await home.signIn(friend);
  // Two hosts invite to the same house, so that one invitation can end while the other stays valid
  // until it expires.
  const [mine, theirs] = [await invite(owner, 1), await invite(administrator, 1)];
  // Each entry spoils one field of a valid invitation. The last sends an object as key, which
  // can't equal a stored text.
  const made = [
    { houseId: 2 },
    { parentAccountId: 3 },
    { uniqueKey: 'guessed' },
    { houseId: 99 },
    { uniqueKey: {} },
  ];
  for (const change of made)
    expect(await joining('/member/join', { ...mine, ...change })).toMatchObject({ code: 1 });

  // An invitation ends when the administrator who made it leaves the house.
  await administrator('/house/del', { id: 1 });
  expect(await joining('/member/join', theirs)).toMatchObject({ msg: '邀请无效，请让对方重新邀请' });
  // 25 hours pass the lifetime of 24. The owner still hosts the house, so the refusal is about the
  // time and not about the inviter.
  home.cloud.pass({ ms: 25 * 60 * 60_000 });
  expect(await joining('/member/join', mine)).toMatchObject({ msg: '邀请已过期，请让对方刷新二维码' });
  expect(await housesOf(joining)).toEqual([]);
});

test('a house that is handed over has one owner and nobody else', async () => {
  const phones = ['13800138000', '13800138001', '13800138002', '13800138005'];
  const [owner, child, administrator, receiver] = await Promise.all(phones.map(home.signIn));
  const invitation = await invite(owner, 1);
  // Each share is made under the host's token, by which it is looked up again after the house has
  // changed hands.
  for (const host of [owner, administrator])
    await host('/device/share/add', { deviceId: 1, type: 4, uuid: host.token });
  // The code belongs to the receiver's phone, and 3 is the same purpose that the handler passes to
  // useCode.
  const code = await home.codeFor('13800138005', 3);
  const handOver = { phone: '13800138005', code };
  // Three refused attempts come first: one not by the owner, one to the owner themselves and one
  // with an empty code. None of them may use up the code, since the fourth succeeds with it.
  expect(await administrator('/account/homeOwner', handOver)).toMatchObject({ code: 1 });
  expect(await owner('/account/homeOwner', { ...handOver, phone: '13800138000' })).toMatchObject({ code: 1 });
  expect(await owner('/account/homeOwner', { ...handOver, code: '' })).toMatchObject({ code: 1 });
  expect(await owner('/account/homeOwner', handOver)).toMatchObject({ code: 0 });

  // An account without a house gets no result, hence the optional access.
  const currentOf = async (ask: Ask) => (await ask('/home/houseInfo')).result?.name;
  expect(await Promise.all([owner, child, administrator].map(currentOf))).toEqual([
    '西湖小寓',
    undefined,
    '滨江青年公寓',
  ]);
  // The invitation was made by the former owner, who is no longer among the members, so it has
  // ended too.
  expect(await child('/member/join', invitation)).toMatchObject({ code: 1 });
  for (const { token: shareId } of [owner, administrator])
    expect(await home.post('/share', { shareId })).toEqual({ msg: '分享已取消' });
  expect(home.cloud.tryLock({ lock: '入户智能门锁', code: '200618' })).toBe(false);

  // The receiver already had a house and stays there until they confirm the handover with result
  // 1.
  expect(await currentOf(receiver)).toBe('爸妈在萧山的房子');
  // The second round confirms from inside the received house, which must change nothing.
  for (const since of ['elsewhere', 'in the house already']) {
    await receiver('/account/homeOwnerFeedback', { result: 1 });
    expect(await currentOf(receiver), since).toBe('云栖花园');
  }
  // The new owner is the only member, and this list leaves the owner out.
  expect((await receiver('/account/memberPermission/list')).result).toEqual([]);
});
