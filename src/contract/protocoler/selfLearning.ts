import type { Call, Flag, Id } from '../call';

/** A key of a self-learning remote. The remote's status is JSON text of a list of these. */
export interface RIStudyButtonRecord {
  id: Id;
  name?: string;
  /** The key has learned a code. */
  study?: Flag;
}

export interface SelfLearningApi {
  /** Names the key `buttonId`, or adds a key. */
  saveRIStudyButton: Call<{ deviceId: Id; buttonId?: Id; name?: string }>;
  deleteRIStudyButton: Call<{ deviceId: Id; buttonId: Id }>;
  /** Waits for a key of the old remote. Answers the `prefix` for `bindingRIStudyResult`. */
  bindingRIStudy: Call<{ deviceId: Id; buttonId: Id }, string | undefined>;
  /** Copies the code from a known remote's key with the same name. */
  checkmark: Call<{ deviceId: Id; buttonId: Id }>;
}

declare module '..' {
  interface CloudApi extends SelfLearningApi {}
}
