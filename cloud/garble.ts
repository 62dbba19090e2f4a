import type { NetPath } from '../src/config/netUrls';
import type { CloudKey, ResultOf } from '../src/contract';

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

const each = (fields: Fields, change: (field: unknown, key: string, index: number) => unknown) =>
  Object.fromEntries(Object.entries(fields).map(([key, field], index) => [key, change(field, key, index)]));

/** Replaces each value by one of another type. */
function wrongTypes(value: unknown): unknown {
  if (Array.isArray(value)) return { length: value.length };
  if (isRecord(value)) return each(value, wrongTypes);
  return typeof value === 'string' ? 7 : '七';
}

/** All numbers as texts. */
function texts(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(texts);
  if (isRecord(value)) return each(value, texts);
  return typeof value === 'number' ? String(value) : value;
}

/** Numbers for texts and texts for numbers, also in JSON texts, and a null at the head of each list. */
function swapped(value: unknown): unknown {
  if (Array.isArray(value)) return [null, ...value.map(swapped)];
  if (isRecord(value)) return each(value, swapped);
  if (typeof value !== 'string') return texts(value);
  return /^[[{].*[\]}]$/.test(value) ? JSON.stringify(swapped(JSON.parse(value))) : 7;
}

/** Leaves out every third field or sets it to null, in each row of a list other ones; ids and tokens always come. */
const gaps = (turn: number) =>
  function withGaps(value: unknown): unknown {
    if (Array.isArray(value)) return value.map((row, index) => gaps(turn + index)(row));
    if (!isRecord(value)) return value;
    return each(value, (field, key, index) => {
      if (/(id|token)$/i.test(key) || (index + turn) % 3) return withGaps(field);
      return index % 2 ? null : undefined;
    });
  };

/** Real services send all of these except `types`, which breaks the contract altogether. */
export const garbled = {
  types: wrongTypes,
  texts,
  swapped,
  gaps: gaps(0),
  'other gaps': gaps(1),
  'more gaps': gaps(2),
};

/** Changes the next answers of a path. */
export type Alteration = {
  [Key in CloudKey]: {
    path: NetPath<Key>;
    /** How many answers: 1 unless told otherwise. */
    times?: number;
    /** Milliseconds between the request's effect and its answer. */
    delay?: number;
    /** Refuses with this text, and the request has no effect. */
    refuse?: string;
    /** Goes with `refuse`. */
    code?: number | string;
    /** Fields laid over the real result. */
    result?: Partial<ResultOf<Key>>;
    /** A page instead of JSON, no answer at all, or a result of another form. */
    garble?: 'page' | 'reset' | keyof typeof garbled;
  };
}[CloudKey];

export interface ReceivedRequest {
  path: string;
  /** Passwords, tokens and service codes are blanked out. */
  body: Record<string, unknown>;
}

export function takeAlteration(
  { alterations }: { alterations: Alteration[] },
  path: string,
): Alteration | undefined {
  const alteration = alterations.find((one) => one.path === path && one.times! > 0);
  if (alteration) alteration.times! -= 1;
  return alteration;
}
