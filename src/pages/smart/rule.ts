import type { Place } from '../../navigation/routes';
import type { BodyOf } from '../../contract';
import type { Id } from '../../contract/call';
import type { SmartCondition, SmartDetail, SmartRelation, SmartRule } from '../../contract/smart/smart';
import { readResult } from '../../network/answers';

/**
 * An automation while it is edited. Its conditions and actions stay as the cloud sent them, so that those which nobody
 * edits are saved unchanged. `shownOf` returns what can be shown of them.
 */
export interface Draft extends Omit<SmartRule, 'childrenCondition'>, Place {
  childrenCondition: SmartCondition[];
}

export const shownOf = (draft: Draft) => readResult('smartDetail', draft) as Draft;

/** The records in a list. Nothing else in it could be shown, or deleted by the person. */
export const elementsOf = <Element>(list?: Element[] | null): Element[] =>
  Array.isArray(list) ? list.filter((each) => each && typeof each === 'object' && !Array.isArray(each)) : [];

/** `stored`: the cloud's answer as it came. `place`: where the automation belongs if the answer doesn't say. */
export function draftOf(stored?: SmartDetail, place: Place = {}): Draft {
  const detail = readResult('smartDetail', stored) ?? {};
  return {
    name: detail.name ?? '',
    startDate: detail.startDate ?? null,
    endDate: detail.endDate ?? null,
    conditionRelation: Number(detail.conditionRelation) === 2 ? 2 : 1,
    condition: elementsOf(stored?.condition),
    childrenCondition: elementsOf(stored?.childrenCondition),
    execute: elementsOf(stored?.execute),
    sendJpush: Number(detail.sendJpush) ? 1 : 0,
    roomId: detail.roomId ?? place.roomId,
    roomName: detail.roomName ?? place.roomName,
    floor: detail.floor ?? place.floor,
    floorText: detail.floorText ?? place.floorText,
  };
}

/** The request that saves the draft; without an id it makes a new automation. */
export function ruleBody(draft: Draft, intelligentId?: Id): BodyOf<'smartSave'> {
  const { roomId, conditionRelation, childrenCondition, condition, execute } = draft;
  const { name, startDate, endDate, sendJpush } = draft;
  return {
    intelligentId,
    roomId: roomId || undefined,
    conditionRelation,
    childrenCondition: conditionRelation === 2 ? null : childrenCondition,
    name,
    startDate,
    endDate,
    sendJpush,
    execute,
    // The conditions after the first keep the relation under which they were added.
    condition: condition.map((each, index) => (index ? each : { ...each, relation: conditionRelation })),
  };
}

const isOf = (kind: number) => (condition: SmartCondition) => Number(condition.conditionType) === kind;
export const isPeriod = isOf(1);

/** Why a period (1) or a time point (3) cannot join the conditions that set an automation off. */
export function reasonAgainst(kind: 1 | 3, relation: SmartRelation, others: SmartCondition[] = []) {
  if (kind === 1 && !others.length) return '不可单独作为条件';
  if (kind === 1 && relation === 2) return '时间段不能用于或关系';
  if (relation === 1 && others.some(isOf(kind))) return '条件冲突，不可选';
}

/** What is missing before it can be saved. */
export function whatIsMissing({ name, condition, execute }: Draft) {
  if (!name) return '请输入智能名称';
  if (!condition.length) return '至少选择一个父条件';
  // The other conditions may have been deleted since the period was added.
  if (condition.every(isPeriod)) return '时间段不可单独作为条件';
  if (!execute.length) return '至少执行一个任务';
}
