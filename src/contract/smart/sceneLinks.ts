import type { Call, Id } from '../call';
import type { SmartRecord } from './smart';

/** The automations that a scene enables or disables. */
export interface SceneLinksApi {
  /** `sceneSmartList` answers the automations that the scene switches, `allSmartForScene` those that could be added. */
  sceneSmartList: Call<{ id: Id }, SmartRecord[] | undefined>;
  allSmartForScene: Call<{ id: Id }, SmartRecord[] | undefined>;
  addSmartToScene: Call<{ id: Id; intelligentId: Id[] }>;
  /** `id` is that of the link, not of the automation. */
  updateSceneIntelligent: Call<{ id: Id; status: 0 | 1 }>;
  delSceneIntelligent: Call<{ id: Id }>;
}

declare module '..' {
  interface CloudApi extends SceneLinksApi {}
}
