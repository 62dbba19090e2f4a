import type { Call, Id } from '../call';

export interface AliasRecord {
  id: Id;
  name: string;
}

/** 1 a device and 2 a scene gets another name, 3 takes the name `iid` away, 4 takes it from whatever has it. */
type AliasChange = { type: 1 | 2 | 4; iid: Id; remarks: string } | { type: 3; iid: Id };

export interface AliasApi {
  /** The other names of a device (`type` 1) or a scene (2). */
  labelList: Call<{ iid: Id; type: 1 | 2 }, AliasRecord[] | undefined>;
  /** Refused with code 1000: something else is called so. */
  addLabels: Call<AliasChange>;
}

declare module '..' {
  interface CloudApi extends AliasApi {}
}
