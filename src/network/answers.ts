import type { CloudKey, ResultOf } from '../contract';
import { isSet, numberOf } from '../utils/json';
import { records, results, type Shape } from './shapes';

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
 * callers can use defaults. Fields that the contract doesn't name stay.
 */
export function fit(value: unknown, shape: Shape = 'any'): unknown {
  if (value === null || value === undefined) return undefined;
  const isAny = shape === 'any';
  if (typeof value !== 'object') return typeof shape === 'string' ? plain[shape](value) : undefined;

  if (Array.isArray(value)) {
    if (!isAny && !Array.isArray(shape)) return undefined;
    // In a list that the contract doesn't describe, plain values may be told apart by position, so gaps stay.
    const [row, hasPlaces] = isAny
      ? [shape, value.some((each) => each !== null && typeof each !== 'object')]
      : shape;
    const rows = value.map((each) => fit(each, row));
    return hasPlaces ? rows : rows.filter((each) => each !== undefined);
  }

  if (!isAny && typeof shape !== 'number') return undefined;
  const known = isAny ? {} : records[shape];
  const fields = Object.entries(value).map(([name, field]) => [
    name,
    fit(field, Object.hasOwn(known, name) ? known[name] : known['*']),
  ]);
  return Object.fromEntries(fields.filter(([, field]) => field !== undefined));
}

/**
 * The result of a request as the contract describes it. With `raw` it stays as it came, unless even its form is another
 * one, such as a text for a record.
 */
export function readResult<Key extends CloudKey>(key: Key, result: unknown, raw = false): ResultOf<Key> {
  const fitted = fit(result, results[key]);
  return (raw && fitted !== undefined ? result : fitted) as ResultOf<Key>;
}
