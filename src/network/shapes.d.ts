import type { CloudKey } from '../contract';

/**
 * The type of a value in the contract. `plain` is a text, a number or a flag, as an `Id` is; a number is the index of a
 * record in `records`; a list holds the shape of its rows, and true if their positions matter.
 */
export type Shape = 'any' | 'text' | 'number' | 'flag' | 'plain' | number | [row: Shape, hasPlaces?: true];

/** `tools/writeShapes.js` writes the table from `src/contract`. What is `any` isn't in it. */
export const results: { [Key in CloudKey]?: Shape };

/** Fields by their names, "*" all others. */
export const records: { [field: string]: Shape | undefined }[];
