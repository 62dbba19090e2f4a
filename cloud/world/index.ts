import type { State } from '../state';

export interface House {
  id: number;
  name: string;
  /** `memberType` as in `UserInfo`. */
  members: { accountId: number; memberType: 1 | 2; isHouseHolder: boolean }[];
}

/** The demo house, without its members. Called at the start and at each reset. */
export function furnishedHouse(cloud: Pick<State, 'push' | 'after' | 'every'>): House {
  return { id: 1, name: '云栖小屋', members: [] };
}
