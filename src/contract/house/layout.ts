import type { Call, Id } from '../call';

/** A picture of how the house is wired. */
export interface HouseDiagramRecord {
  /** Its address, which also names it. */
  schematic: string;
  /** A smaller one for lists. */
  schematicThumb?: string;
}

export interface LayoutApi {
  houseLayout: Call<{ id: Id }, HouseDiagramRecord[] | undefined>;
  /** Comes with a picture. `type`: 1 the house's own, with its name, 2 a wiring diagram. */
  houseSetting: Call<{ id: Id; type: 1; name: string } | { id: Id; type: 2 }>;
  /** `url`: its `schematic`. */
  deleteDiagram: Call<{ url: string }>;
}

declare module '..' {
  interface CloudApi extends LayoutApi {}
}
