import { isSet, numberOf } from '../utils/json';
import { records, type Shape } from './shapes';

/** Services write numbers as text, and texts of digits as numbers. */
const plain = {
  any: (value: unknown) => value,
  plain: (value: unknown) => value,
  text: (value: unknown) => (typeof value === 'boolean' ? undefined : String(value)),
  number: (value: unknown) => numberOf(typeof value === 'boolean' ? Number(value) : value),
  flag: (value: unknown) => value === 'true' || isSet(value),
};

/**
 * Converts an answer to the types of the contract. Values of a wrong type count as missing, and so does null, so that
 * callers can use defaults. Fields that the contract doesn't name stay, since some records are sent back to the cloud;
 * with `keepsNulls` they stay even where they are null.
 */
export function fit(value: unknown, shape: Shape = 'any', keepsNulls = false): unknown {
  if (value === null || value === undefined) return undefined;
  const isAny = shape === 'any';
  if (isAny && keepsNulls) return value;
  if (typeof value !== 'object') return typeof shape === 'string' ? plain[shape](value) : undefined;

  if (Array.isArray(value)) {
    if (!isAny && !Array.isArray(shape)) return undefined;
    // In a list that the contract doesn't describe, plain values may be told apart by position, so gaps stay.
    const [row, hasPlaces] = isAny
      ? [shape, value.some((each) => each !== null && typeof each !== 'object')]
      : shape;
    const rows = value.map((each) => fit(each, row, keepsNulls));
    return hasPlaces ? rows : rows.filter((each) => each !== undefined);
  }

  if (!isAny && typeof shape !== 'number') return undefined;
  const known = isAny ? {} : records[shape];
  const fields = Object.entries(value).map(([name, field]) => {
    const isKept = keepsNulls && field === null;
    return [
      name,
      isKept ? null : fit(field, Object.hasOwn(known, name) ? known[name] : known['*'], keepsNulls),
    ];
  });
  return Object.fromEntries(fields.filter(([, field]) => field !== undefined));
}
