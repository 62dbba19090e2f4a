/*
 * Sends the house requests through signed-in accounts of a test cloud and checks what other
 * accounts see afterwards. Each sign-in yields a function that posts a path and body as that
 * account. The requests of one test build on each other, so moving one changes what the later ones
 * should answer.
 */
import { expect, test } from 'vitest';
import type { HouseRecord } from '../../../src/contract/house/house';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

type Ask = Awaited<ReturnType<typeof signIn>>;
/**
 * Reduces the list to the current house's id and the names in order, so that one comparison covers
 * both.
 */
async function housesOf(ask: Ask) {
  const { defaultHouse, listhouse } = (await ask('/house/list')).result;
  return { current: defaultHouse, names: listhouse.map(({ name }: HouseRecord) => name) };
}

test('an account that changes its house gets the other name, rights and devices; nobody else does', async () => {
  const [owner, friend] = [await signIn(), await signIn('13800138002')];
  await owner('/house/changeUpdate', { id: '5' });
  expect((await owner('/home/houseInfo')).result.name).toBe('滨江青年公寓');
  expect((await owner('/account/homePage')).result).toMatchObject({
    houseId: 5,
    memberType: 2,
    isHouseHolder: false,
  });
  expect((await owner('/device/list_v3', { showRobot: 1 })).result.list).toHaveLength(2);
  // Both numbers come from the same rule: the list of members and memberCount leave the owner out.
  const members = (await friend('/account/memberPermission/list')).result.length;
  expect((await owner('/house/list')).result.listhouse[0]).toMatchObject({ memberCount: members });
  expect((await friend('/home/houseInfo')).result.name).toBe('云栖花园');
  expect(await friend('/house/changeUpdate', { id: 2 })).toMatchObject({ code: 1 });
});

test('a deleted house is gone for everybody, one that a member leaves remains', async () => {
  const [owner, child, father] = await Promise.all([signIn(), signIn('13800138001'), signIn('13800138005')]);
  // This account isn't the holder of house 4, so it merely leaves, and the father still finds the
  // house in his list.
  await owner('/house/del', { id: 4 });
  expect((await housesOf(father)).names).toEqual(['爸妈在萧山的房子']);

  // House 1 ends because its holder deletes it; the holder moves on to house 2, while the child is
  // left without a house and gets a success with no result.
  await owner('/house/del', { id: 1 });
  expect(await housesOf(owner)).toEqual({ current: 2, names: ['西湖小寓', '新家待装', '滨江青年公寓'] });
  expect(await child('/home/houseInfo')).toEqual({ code: 0, msg: '操作成功' });
  // House 2 is the current one and goes last, after which no house remains to move to.
  for (const id of [5, 3, 2]) await owner('/house/del', { id });
  expect((await owner('/home/houseInfo')).result).toBeUndefined();
});

test('a first house becomes the current one, and a change keeps the fields that it leaves out', async () => {
  const ask = await signIn('13800138003');
  const place = { city: ['浙江省杭州市滨江区'], address: '闻涛路1号' };
  await ask('/house/add', { name: '湖边小屋', ...place, location: '120.2,30.2', remark: '有只猫' });
  const { id } = (await ask('/house/get')).result;
  // With an id this edits the house; location and remark are left out and must survive.
  await ask('/house/add', { id, name: '湖边大屋', ...place });
  expect((await ask('/house/get')).result).toMatchObject({
    name: '湖边大屋',
    longitudeLatitude: '120.2,30.2',
    remark: '有只猫',
  });
  // Without an id this adds a second house, which must not replace the current one.
  await ask('/house/add', { name: '第二个家', ...place });
  expect(await housesOf(ask)).toEqual({ current: id, names: ['湖边大屋', '第二个家'] });
});
