import type { Call, Flag, Id } from '../call';

/** The status of a self-learning remote is the list of these, as JSON text. */
export interface RIStudyButtonRecord {
  id: Id;
  name?: string;
  /** It has learned what it sends. */
  study?: Flag;
}

export interface SelfLearningApi {
  /** Gives the key `buttonId` a name, or adds one. */
  saveRIStudyButton: Call<{ deviceId: Id; buttonId?: Id; name?: string }>;
  deleteRIStudyButton: Call<{ deviceId: Id; buttonId: Id }>;
  /** Listens for a key of a real remote. Answers the prefix by which `bindingRIStudyResult` is asked what came of it. */
  bindingRIStudy: Call<{ deviceId: Id; buttonId: Id }, string | undefined>;
  /** Takes the code over from the remote that is known already. */
  checkmark: Call<{ deviceId: Id; buttonId: Id }>;
}

declare module '..' {
  interface CloudApi extends SelfLearningApi {}
}
