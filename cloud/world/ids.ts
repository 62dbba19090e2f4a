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
 * What belongs to another house, account or device has another id; what is of another kind may have the same. None is given
 * twice: timers and logs of what is gone would pass to what comes, and whoever still sees it would change that.
 */
export function nextId(owner: Owner, kind: Kind): number {
  const last = lastIds(owner);
  const id = (last.get(kind) ?? owner.id * 1000) + 1;
  last.set(kind, id);
  return id;
}
