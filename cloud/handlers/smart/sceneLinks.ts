/*
 * Keeps the links between scenes and automations. Each scene has a record keyed by automation id:
 * a key means that the two are linked, and its value whether the link is on. The two lists divide
 * the house's automations by that key, and the other handlers add, switch or delete it.
 */
import type { Id } from '../../../src/contract/call';
import type { SceneLinksApi } from '../../../src/contract/smart/sceneLinks';
import { handlers, Refusal } from '../handler';
import { managed, sceneOf } from '../../accounts/membership';
import { find, type House, type Scene } from '../../world/house';
import { smartRecord } from '../../world/records';

const linkId = (scene: Scene, automation: { id: number }) => `${scene.id}-${automation.id}`;

/**
 * Takes apart what `linkId` made: "12-7" is scene 12 and automation 7. `in` looks for the key, so
 * a link that is switched off is still found. Callers change the scene through the returned
 * record.
 */
function linkOf(house: House, link: Id) {
  const [scene, automation] = String(link).split('-').map(Number);
  const { automations } = sceneOf(house, scene);
  if (!(automation in automations)) throw new Refusal('该智能已移除');
  return { automations, automation };
}

export const sceneLinksHandlers = handlers<SceneLinksApi>({
  '/scene/getIntelligentList': {
    needs: ['id'],
    // The link's own `id` and `status` come after the spread, to replace those of the automation.
    answer({ body, house, origin }) {
      const scene = sceneOf(house, body.id);
      return house.automations
        .filter(({ id }) => id in scene.automations)
        .map((automation) => ({
          ...smartRecord(house, automation, origin),
          id: linkId(scene, automation),
          status: scene.automations[automation.id] ? 1 : 0,
        }));
    },
  },
  '/scene/intelligentList': {
    needs: ['id'],
    answer({ body, house, origin }) {
      const { automations } = sceneOf(house, body.id);
      return house.automations
        .filter(({ id }) => !(id in automations))
        .map((automation) => smartRecord(house, automation, origin));
    },
  },
  '/scene/create': {
    needs: ['id', 'intelligentId'],
    answer({ body, account, house }) {
      const { automations } = sceneOf(managed(house, account), body.id);
      for (const id of body.intelligentId) {
        if (!find(house.automations, id)) throw new Refusal('智能不存在');
        // Linking again switches an existing link back on.
        automations[Number(id)] = true;
      }
    },
  },
  '/scene/updateSceneIntelligent': {
    needs: ['id', 'status'],
    answer({ body, account, house }) {
      const { automations, automation } = linkOf(managed(house, account), body.id);
      // `Number` comes first because the text "0" would count as true.
      automations[automation] = Boolean(Number(body.status));
    },
  },
  '/scene/delSceneIntelligent': {
    needs: ['id'],
    answer({ body, account, house }) {
      const { automations, automation } = linkOf(managed(house, account), body.id);
      // Setting false would only switch the link off; deleting the key makes the automation
      // available to choose again.
      delete automations[automation];
    },
  },
});
