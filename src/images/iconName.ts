import type { symbols } from './symbols';

type Stored = keyof typeof symbols;
type FilledName = Stored extends infer Name ? (Name extends `${infer Base}-fill` ? Base : never) : never;

/**
 * To add one, write its name into tools/pictures/symbols.txt (with `-fill` for its filled form, with `-thin` for finer
 * lines) and run `npm run icons`.
 */
export type IconName = Exclude<Stored, `${string}-${'fill' | 'thin'}`> | FilledName;
