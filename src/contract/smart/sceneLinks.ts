import type { Call, Id } from '../call';
import type { SmartRecord } from './smart';

/** The automations that a scene switches on or off. */
export interface SceneLinksApi {
  /** The automations that the scene switches, and those that it could switch besides. */
  sceneSmartList: Call<{ id: Id }, SmartRecord[] | undefined>;
  allSmartForScene: Call<{ id: Id }, SmartRecord[] | undefined>;
  addSmartToScene: Call<{ id: Id; intelligentId: Id[] }>;
  /** `id` of the link. */
  updateSceneIntelligent: Call<{ id: Id; status: 0 | 1 }>;
  delSceneIntelligent: Call<{ id: Id }>;
}

declare module '..' {
  interface CloudApi extends SceneLinksApi {}
}
