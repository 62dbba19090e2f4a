/*
 * Answers the endpoints for automations and for the editor that builds them. A rule that comes in
 * passes through `ruleOf`, which checks it and turns it into the stored fields; the detail
 * endpoint turns those back into the form that the editor sends. Saving either adds an automation
 * or writes the fields over an existing one. The remaining endpoints offer what a rule can be made
 * of: recommended rules, devices with conditions and outdoor conditions.
 */
import type { SmartApi, SmartCondition, SmartRule } from '../../../src/contract/smart/smart';
import { handlers, Refusal } from '../handler';
import { managed, deviceOf } from '../../accounts/membership';
import { conditionsOf, outdoorConditions } from '../../world/smart/conditions';
import { recommendedRules } from '../../world/demo/recommended';
import { actionOf, conditionRecord, executeRecord, fill } from '../../world/smart/editing';
import { nextId } from '../../world/ids';
import { find, type Automation, type House } from '../../world/house';
import { filterDevices } from '../../world/lists';
import { timeText } from '../../world/time/periods';
import { picture, place, smartRecord } from '../../world/records';
import { addAutomation, keepTime } from '../../world/smart/rules';
import { offered } from './actions';

/**
 * Applies to the conditions and to the further conditions separately, so 30 of each are accepted.
 * The editor gets the same number with the detail.
 */
const conditionLimit = 30;

function automationOf(house: House, id: unknown) {
  const automation = find(house.automations, id);
  if (!automation) throw new Refusal('智能不存在');
  return automation;
}

/**
 * An automation is referred to in three places, and all are cleared here. If the key stayed in a
 * scene, `linkOf` would go on finding a link to an automation that is gone. Deleting a key that a
 * scene doesn't have does nothing.
 */
export function removeAutomation(house: House, gone: Automation) {
  house.automations = house.automations.filter((automation) => automation !== gone);
  house.favourites[3] = house.favourites[3].filter((id) => id !== gone.id);
  for (const { automations } of house.scenes) delete automations[gone.id];
}

/** Reads a day as "yyyy-MM-dd" in local time, where `new Date(date)` would take UTC. */
const dayOf = (date: string | null | undefined) => (date ? new Date(`${date}T00:00`).getTime() : undefined);

/**
 * Throws before anything is stored, so a refused edit leaves the old rule intact. The result has
 * no `id` or `active`, because saving must not change these on an existing automation.
 */
function ruleOf(house: House, rule: SmartRule): Omit<Automation, 'id' | 'active'> {
  const { name, roomId, conditionRelation, condition, execute } = rule;
  // The detail endpoint sends null when any one condition is enough, so null has to be accepted
  // here as an empty list.
  const children = rule.childrenCondition ?? [];
  if (!name || !condition.length || !execute.length || !Array.isArray(children))
    throw new Refusal('智能信息不完整');
  if ([condition, children].some(({ length }) => length > conditionLimit))
    throw new Refusal('条件个数已达上限');
  const isPeriod = ({ conditionType }: SmartCondition) => Number(conditionType) === 1;
  // A period only limits when other conditions count; its beginning triggers nothing. Two periods
  // are refused, a period with rain is fine. The list isn't empty at this point, so `every` can't
  // be true for want of conditions.
  if (condition.every(isPeriod)) throw new Refusal('时间段不可单独作为条件');
  if (Number(conditionRelation) === 2 && condition.some(isPeriod)) throw new Refusal('时间段不能用于或关系');
  // Somebody has deleted it since it was chosen: the automation would wait for ever.
  const lost = [...condition, ...children].find(
    ({ conditionType, businessId }) => Number(conditionType) === 5 && !find(house.scenes, businessId),
  );
  if (lost) throw new Refusal(`场景“${lost.name ?? ''}”已被删除，请移除该条件`);
  // Conditions are stored as sent, while actions are converted by `actionOf`. `end` is the
  // midnight with which the last day begins, not the one that closes it. A missing date becomes
  // undefined and sets no limit.
  return {
    name,
    room: find(house.rooms, roomId),
    relation: conditionRelation,
    conditions: condition,
    children,
    actions: execute.map((each) => actionOf(house, each)),
    isTold: Boolean(Number(rule.sendJpush)),
    start: dayOf(rule.startDate),
    end: dayOf(rule.endDate),
  };
}

/** A recommended rule as an automation for this house's devices. */
function recommendationOf(house: House, id: unknown): Automation {
  const recommended = find(recommendedRules, id);
  if (!recommended) throw new Refusal('推荐智能不存在');
  const { name, when, slots } = recommended;
  // A slot that this house can't fill is dropped, so a recommendation may come with fewer actions
  // than slots, or none.
  const actions = slots.flatMap((slot) => fill(house, slot) ?? []);
  // Built afresh for each request and not added to the house. Its id is that of the
  // recommendation.
  return { id: Number(id), name, relation: 1, conditions: when, children: [], actions, active: false };
}

export const smartHandlers = handlers<SmartApi>({
  '/intelligent/list': {
    answer: ({ body: { roomId }, house, origin }) =>
      house.automations
        .filter(({ room }) => !roomId || room?.id === Number(roomId))
        .map((automation) => smartRecord(house, automation, origin)),
  },
  '/intelligent/detail': {
    needs: ['intelligentId', 'isRecommand'],
    answer({ body: { intelligentId, isRecommand }, house, origin }) {
      // An id of 0 stands for a rule that is yet to be made: the editor needs only the limit.
      if (!Number(intelligentId)) return { conditionLimit };
      // Both functions take the same arguments and return an automation, so the rest of the
      // handler needn't know which kind it shows.
      const automation = (Number(isRecommand) ? recommendationOf : automationOf)(house, intelligentId);
      const { id, name, room, relation, conditions, children, actions, isTold, start, end } = automation;
      const recordsOf = (list: Automation['conditions']) =>
        list.map((condition) => conditionRecord(house, condition, origin));
      return {
        intelligentId: id,
        name,
        conditionRelation: relation,
        conditionLimit,
        sendJpush: isTold ? 1 : 0,
        ...(room && { roomId: room.id, ...place(room) }),
        startDate: start === undefined ? null : timeText(start),
        endDate: end === undefined ? null : timeText(end),
        condition: recordsOf(conditions),
        childrenCondition: Number(relation) === 2 ? null : recordsOf(children),
        execute: actions.map((action) => executeRecord(house, action, origin)),
      };
    },
  },
  '/intelligent/save': {
    needs: ['name', 'conditionRelation', 'condition', 'execute', 'sendJpush'],
    // `intelligentId` is split off so that it doesn't end up among the rule's fields. A new
    // automation starts active. An edit keeps its `id` and `active`, but a room or date that is no
    // longer given is cleared, because `ruleOf` always returns those keys, even as undefined.
    // `keepTime` is called once the new fields are in place.
    answer({ body: { intelligentId, ...rule }, account, house }) {
      managed(house, account);
      const fields = ruleOf(house, rule);
      if (intelligentId === undefined)
        addAutomation(house, { id: nextId(house, 'automation'), active: true, ...fields });
      else keepTime(house, Object.assign(automationOf(house, intelligentId), fields));
    },
  },
  '/intelligent/delete': {
    needs: ['intelligentId'],
    answer: ({ body, account, house }) =>
      removeAutomation(house, automationOf(managed(house, account), body.intelligentId)),
  },
  '/intelligent/copyIntelligent': {
    needs: ['intelligentId'],
    answer({ body, account, house }) {
      // The room is kept out of the clone and put back afterwards, so that the copy refers to the
      // house's own room object. The new `id` and `name` must follow the spread, or the original's
      // would win.
      const original = automationOf(managed(house, account), body.intelligentId);
      addAutomation(house, {
        ...structuredClone({ ...original, room: undefined }),
        room: original.room,
        id: nextId(house, 'automation'),
        name: `${original.name}副本`,
      });
    },
  },

  '/intelligent/recommand/list_v2': {
    // The set keeps each group name once, in the order in which the rules first mention it.
    answer: ({ origin }) =>
      [...new Set(recommendedRules.map(({ group }) => group))].map((name) => ({
        name,
        list: recommendedRules
          .filter(({ group }) => group === name)
          .map(({ id, name, about, picture: file }) => {
            return { id, name, titleDesc: about, img: picture(origin, `landscape/${file}`, 'day') };
          }),
      })),
  },
  '/intelligent/conditionDeviceList_v2': {
    // A device that offers no condition would be a dead end in the editor, so it isn't listed.
    answer: ({ body: { deviceName, roomId, floor }, house, origin }) =>
      filterDevices(house, { name: deviceName, roomId, floor })
        .filter((device) => conditionsOf(device).length)
        .map((device) => offered(device, origin)),
  },
  '/intelligent/getConditionByDeviceId_v2': {
    needs: ['deviceId'],
    answer: ({ body, house }) => conditionsOf(deviceOf(house, body.deviceId)),
  },
  '/intelligent/environmentRange': {
    needs: ['type'],
    answer: ({ body }) => outdoorConditions[Number(body.type)],
  },
  '/intelligent/activitedOrInactivate': {
    needs: ['intelligentId', 'activited'],
    answer({ body, house }) {
      // Only the switch changes; the rule stays as saved. `Number` is needed because the text "0"
      // alone would count as true.
      automationOf(house, body.intelligentId).active = Boolean(Number(body.activited));
    },
  },
});
