/** Services write numbers as numbers or as text. */
export function numberOf(value: unknown): number | undefined {
  const isGiven = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  return isGiven && Number.isFinite(Number(value)) ? Number(value) : undefined;
}

/** For texts on screen, such as names: an object would show as "[object Object]" or crash the screen. */
export const plainText = (value: unknown): string | undefined =>
  value == null || typeof value === 'object' ? undefined : String(value);

/** Services write flags as true, 1 or "1", and often leave out those that are false. */
export const isSet = (flag: unknown): boolean => Boolean(Number(flag));

const formOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/** The parsed text, or `fallback` if there is none, it is unreadable, or its type differs from that of `fallback`. */
export function parseJson<Value>(text: string | null | undefined, fallback: Value): Value {
  if (!text) return fallback;
  try {
    const value = JSON.parse(text) ?? fallback;
    return fallback === undefined || formOf(value) === formOf(fallback) ? value : fallback;
  } catch {
    return fallback;
  }
}
