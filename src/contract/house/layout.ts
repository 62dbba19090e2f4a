import type { Call, Id } from '../call';

/** A picture of the house's wiring. */
export interface HouseDiagramRecord {
  /** The picture's address, which also identifies it. */
  schematic: string;
  /** A smaller one for lists. */
  schematicThumb?: string;
}

export interface LayoutApi {
  houseLayout: Call<{ id: Id }, HouseDiagramRecord[] | undefined>;
  /** Uploads a picture. `type` 1: the house's own, along with its name. 2: a wiring diagram. */
  houseSetting: Call<{ id: Id; type: 1; name: string } | { id: Id; type: 2 }>;
  /** `url` is the diagram's `schematic`. */
  deleteDiagram: Call<{ url: string }>;
}

declare module '..' {
  interface CloudApi extends LayoutApi {}
}
