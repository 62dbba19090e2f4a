/*
 * Fills all places that a relay gateway has for one kind of device, then frees one, using only
 * requests to the test cloud. The steps build on each other: the free places counted first decide
 * how many devices are added, and refused attempts must leave that count as it was.
 */
import { expect, test } from 'vitest';
import type { GatewayRecord } from '../../../src/contract/gateway/gateway';
import type { MultiFunctionCandidate, MultiFunctionType } from '../../../src/contract/gateway/relayGateway';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test('a relay gateway accepts only so many devices of a kind, which can be removed again', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const { result } = await owner('/controller/setmanage_v2', { key: '多功能继电器' });
  const [{ id: gatewayId }]: GatewayRecord[] = result[0].devices;
  const free = async () => {
    const types: MultiFunctionType[] = (
      await owner('/controller/multiFunctionTypes', { deviceId: gatewayId })
    ).result;
    const { max, count } = types.find(({ type }) => type === 1)!;
    return Number(max) - Number(count);
  };
  const candidates = async (remark?: string): Promise<MultiFunctionCandidate[]> =>
    (await owner('/controller/getMultiFunctionDevice', { type: 1, remark })).result;
  // `ask` is a parameter so that the same request can be sent as the owner or as the member.
  const add = (ask: typeof owner, found: MultiFunctionCandidate[]) =>
    ask('/controller/addDeivceToMultiGateway', {
      gatewayId,
      list: found.map(({ id }) => ({ deviceId: id, remark: '左边' })),
    });

  const places = await free();
  const found = await candidates();
  // With no more candidates than places, adding them all would be allowed and the refusal below
  // couldn't be tested.
  expect(found.length).toBeGreaterThan(places);
  expect(await add(owner, found)).toMatchObject({ code: 1 });
  // One device would fit, so this refusal comes from who is asking, not from the limit.
  expect(await add(member, found.slice(0, 1))).toMatchObject({ code: 1 });
  expect(await free()).toBe(places);

  expect(await add(owner, found.slice(0, places))).toMatchObject({ code: 0 });
  expect(await free()).toBe(0);
  expect(await candidates()).toEqual(found.slice(places));
  const { id, name } = found[0];
  const devices = await owner('/controller/multiFunctionDevice', { deviceId: gatewayId, type: 1 });
  expect(devices.result).toContainEqual(expect.objectContaining({ id, multiRemark: '左边' }));

  await owner('/controller/removeMultiDevice', { id });
  expect(await free()).toBe(1);
  // Expects a single hit, so the name of the first candidate must not match another free device.
  expect(await candidates(name)).toHaveLength(1);
});
