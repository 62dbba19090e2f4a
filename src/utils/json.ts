/** Services write numbers as numbers or as text. */
export function numberOf(value: unknown): number | undefined {
  const isGiven = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  return isGiven && Number.isFinite(Number(value)) ? Number(value) : undefined;
}

/** Services write flags as true, 1 or "1", and often leave out what is not so. */
export const isSet = (flag: unknown): boolean => Boolean(Number(flag));

/** Services that have no list send none, or something else. */
export const listOf = <Row>(rows: Row[] | undefined): Row[] => (Array.isArray(rows) ? rows : []);

/** The parsed text, or `fallback` when there is none or it cannot be read. */
export function parseJson<Value>(text: string | null | undefined, fallback: Value): Value {
  if (!text) return fallback;
  try {
    return JSON.parse(text) ?? fallback;
  } catch {
    return fallback;
  }
}

/**
 * Services leave out what they do not know, or write null: cleaned, a default can stand in for either. Nulls among
 * plain values stay, since there the position counts.
 */
export function withoutNulls(value: unknown): unknown {
  if (value === null || typeof value !== 'object') return value ?? undefined;
  if (Array.isArray(value)) {
    const holdsPlainValues = value.some((each) => each !== null && typeof each !== 'object');
    return holdsPlainValues ? value : value.filter((each) => each !== null).map(withoutNulls);
  }
  const known = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(known.map(([name, field]) => [name, withoutNulls(field)]));
}
