import type { Call, Id } from '../call';

export interface AliasRecord {
  id: Id;
  name: string;
}

/** 1 names a device, 2 a scene, 3 removes the name with the id `iid`, 4 takes the name from whatever has it now. */
type AliasChange = { type: 1 | 2 | 4; iid: Id; remarks: string } | { type: 3; iid: Id };

export interface AliasApi {
  /** The other names of a device (`type` 1) or a scene (2). */
  labelList: Call<{ iid: Id; type: 1 | 2 }, AliasRecord[] | undefined>;
  /** Code 1000: something else already has this name. */
  addLabels: Call<AliasChange>;
}

declare module '..' {
  interface CloudApi extends AliasApi {}
}
