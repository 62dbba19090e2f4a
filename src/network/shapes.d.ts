import type { CloudKey } from '../contract';

/**
 * What the contract says of a value. `plain` is a text, a number or a flag, as an `Id` is; a record is its place in
 * `records`; a list has the shape of its rows, and true beside it where their places count.
 */
export type Shape = 'any' | 'text' | 'number' | 'flag' | 'plain' | number | [row: Shape, hasPlaces?: true];

/** `tools/writeShapes.js` writes the table from `src/contract`. What is `any` isn't in it. */
export const results: { [Key in CloudKey]?: Shape };

/** Fields by their names, "*" all others. */
export const records: { [field: string]: Shape | undefined }[];
