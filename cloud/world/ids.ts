import { part } from './part';

type Kind =
  | 'alias'
  | 'automation'
  | 'binding'
  | 'box'
  | 'dependency'
  | 'device'
  | 'grant'
  | 'pass'
  | 'phone'
  | 'room'
  | 'scene'
  | 'share'
  | 'timer';

interface Owner {
  id: number;
}

const lastIds = part((_owner: Owner) => new Map<Kind, number>());

/**
 * Ids of one kind differ between all houses, accounts and devices; different kinds may share one. No id is used twice,
 * or the timers, logs and rights of something removed would pass to something new.
 */
export function nextId(owner: Owner, kind: Kind): number {
  const last = lastIds(owner);
  const id = (last.get(kind) ?? owner.id * 1000) + 1;
  last.set(kind, id);
  return id;
}
