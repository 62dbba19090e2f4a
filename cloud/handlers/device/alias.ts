/*
 * Keeps the spoken-for names of a house's devices and scenes in one list per house, which both
 * requests and `aliasesOf` read through `namesOf`. Adding a name that is already in use is
 * refused, but the type asked for is remembered, so that a second request can insist and take the
 * name over.
 */
import type { AliasApi } from '../../../src/contract/device/alias';
import { handlers, Refusal } from '../handler';
import { managed } from '../../accounts/membership';
import { part } from '../../world/part';
import { find, type House } from '../../world/house';
import { nextId } from '../../world/ids';

interface Alias {
  id: number;
  /** 1 for a device, 2 for a scene. */
  type: 1 | 2;
  owner: number;
  name: string;
}

const namesOf = part((_house: House) => ({
  given: [] as Alias[],
  /** The type of the last refused name: the request that insists on it sends only the id. */
  refused: 2 as 1 | 2,
}));

export const aliasesOf = (house: House, type: unknown, id: unknown) =>
  namesOf(house).given.filter((alias) => alias.type === Number(type) && alias.owner === Number(id));

export const aliasHandlers = handlers<AliasApi>({
  '/scene/labelList': {
    needs: ['iid', 'type'],
    answer: ({ body, house }) => aliasesOf(house, body.type, body.iid).map(({ id, name }) => ({ id, name })),
  },
  '/scene/addLabels': {
    needs: ['iid', 'type'],
    answer({ body, account, house }) {
      const names = namesOf(managed(house, account));
      const thingBy = (type: 1 | 2, id: unknown) =>
        find<{ id: number }>(type === 1 ? house.devices : house.scenes, id);
      // Names whose device or scene is gone are dropped first, so they cannot block a new use of
      // the same name.
      names.given = names.given.filter(({ type, owner }) => thingBy(type, owner));
      if (body.type === 3) {
        // For type 3, `iid` is the id of the alias itself, not of its owner.
        names.given = names.given.filter(({ id }) => id !== Number(body.iid));
        return;
      }
      const { iid, remarks } = body;
      const others = names.given.filter(({ name }) => name !== remarks);
      const type = body.type === 4 ? names.refused : body.type;
      if (!thingBy(type, iid)) throw new Refusal('内容不存在');
      // `others` is shorter when the name is taken by a device or a scene. Type 4 skips this
      // refusal, and storing `others` plus the new entry then takes the name from its former
      // owner.
      if (body.type !== 4 && others.length < names.given.length) {
        names.refused = type;
        throw new Refusal('该别名已存在', 1000);
      }
      names.given = [...others, { id: nextId(house, 'alias'), type, owner: Number(iid), name: remarks }];
    },
  },
});
