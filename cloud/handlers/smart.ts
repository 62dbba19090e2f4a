/*
 * Lists, deletes and copies the automations of a house. Deletion and copying find the automation
 * through automationOf after managed has been asked, and the work then lies in keeping references
 * right: a deleted id must vanish wherever it is held, and a copy must not share changeable parts
 * with its original.
 */
import type { SmartApi } from '../../src/network/contract/smart';
import { handlers, Refusal } from '../handler';
import { nextId } from '../world/furnish';
import { find, type House } from '../world/house';
import { smartRecord } from '../world/records';
import { managed } from '../membership';

function automationOf(house: House, id: unknown) {
  const automation = find(house.automations, id);
  if (!automation) throw new Refusal('智能不存在');
  return automation;
}

export const smartHandlers = handlers<SmartApi>({
  '/intelligent/list': {
    answer: ({ body: { roomId }, house, origin }) =>
      house.automations
        .filter(({ room }) => !roomId || room.id === Number(roomId))
        .map((automation) => smartRecord(house, automation, origin)),
  },
  '/intelligent/delete': {
    needs: ['intelligentId'],
    // The automation is looked up first, because its id is still needed to clear the favourites
    // and the scenes after it has left the list.
    answer({ body, account, house }) {
      const gone = automationOf(managed(house, account), body.intelligentId);
      house.automations = house.automations.filter((automation) => automation !== gone);
      house.favourites[3] = house.favourites[3].filter((id) => id !== gone.id);
      // Scenes hold their automations by id; deleting an id that a scene doesn't have does
      // nothing.
      for (const { automations } of house.scenes) delete automations[gone.id];
    },
  },
  '/intelligent/copyIntelligent': {
    needs: ['intelligentId'],
    answer({ body, account, house }) {
      const original = automationOf(managed(house, account), body.intelligentId);
      // The room is taken out before the deep clone and put back by reference, so the copy belongs
      // to the same room object and not to a duplicate of it. The id and name come after the
      // spread because they must replace the original's.
      house.automations.push({
        ...structuredClone({ ...original, room: undefined }),
        room: original.room,
        id: nextId(house, 'automations'),
        name: `${original.name}副本`,
      });
    },
  },
});
