/*
 * Checks that an id stays retired once its owner is removed. Each row of a table says how to add,
 * list and remove one kind of thing through the API, and a single test runs the same sequence on
 * all of them: add, remove, add again, compare the ids. The rows share one test cloud.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../testCloud';

const home = testCloud();
type Ask = Awaited<ReturnType<typeof home.signIn>>;

interface Kind {
  add: (ask: Ask, lamp: number, door: number) => Promise<unknown>;
  idsOf: (ask: Ask, lamp: number) => Promise<unknown[]>;
  remove: (ask: Ask, id: unknown, lamp: number) => Promise<unknown>;
}
const ids = async (answer: Promise<any>) => (await answer).result.map(({ id }: { id: unknown }) => id);

/**
 * Keys belong to this remote, so their row ignores the lamp and door that the test passes.
 */
const remote = async (ask: Ask) => ({ deviceId: (await ask.device('全屋新风遥控')).deviceId });

const kinds: Record<string, Kind> = {
  share: {
    add: (ask, deviceId) => ask('/device/share/add', { deviceId, uuid: 'key', type: 1 }),
    idsOf: (ask, deviceId) => ids(ask('/device/share/list', { deviceId, type: 1 })),
    remove: (ask, id) => ask('/device/share/delete', { id }),
  },
  timer: {
    add: (ask, businessId) =>
      ask('/timer/create', { businessType: 1, businessId, type: 2, hour: 8, minute: 5, cyclic: '' }),
    idsOf: (ask, businessId) => ids(ask('/timer/list', { businessType: 1, businessId })),
    // Timers are deleted by `uuid`, not by id, so this looks up the last timer in the list, the
    // same one whose id the test has just read.
    async remove(ask, _, businessId) {
      const { uuid } = (await ask('/timer/list', { businessType: 1, businessId })).result.at(-1);
      return ask('/timer/delete', { uuid });
    },
  },
  dependency: {
    add: (ask, deviceId, dpyDeviceId) => ask('/device/chooseDpyDevice', { deviceId, dpyDeviceId }),
    idsOf: (ask, deviceId) => ids(ask('/device/dependencyList', { deviceId })),
    remove: (ask, id, deviceId) => ask('/device/saveDpyAttribute', { id, deviceId, type: 3 }),
  },
  'key of a remote': {
    add: async (ask) =>
      ask('/device/addCommonProtocolButton', { ...(await remote(ask)), gatewayId: 1, style: 1 }),
    idsOf: async (ask) =>
      (await ask('/device/commonProtocolButton', await remote(ask))).result.customButtonList.map(
        ({ buttonId }: { buttonId: unknown }) => buttonId,
      ),
    remove: async (ask, buttonId) =>
      ask('/device/deleteCommonProtocolButton', { ...(await remote(ask)), buttonId }),
  },
};

test.each(Object.entries(kinds))('no %s gets the id of a removed one', async (_, kind) => {
  const ask = await home.signIn();
  const [{ deviceId: lamp }, { deviceId: door }] = [
    await ask.device('客厅主灯'),
    await ask.device('阳台门磁'),
  ];
  // Relies on lists ending with the newest entry.
  const added = async () => {
    expect(await kind.add(ask, lamp, door)).toMatchObject({ code: 0 });
    return (await kind.idsOf(ask, lamp)).at(-1);
  };
  const first = await added();
  expect(await kind.remove(ask, first, lamp)).toMatchObject({ code: 0 });
  // Taking the highest remaining id plus one would fail here: after 1 and 2, removing 2 would give
  // 2 again.
  expect(await added()).not.toBe(first);
});
