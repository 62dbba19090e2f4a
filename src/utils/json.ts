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

const listNames =
  /list$|^(alert|attachments|attributes|buttons|childrens|floors|items|listhouse|listRoom|rooms|showMenu)$/i;

/** Whether a field is what its name says: another form would take the whole screen along. */
function isSound(name: string, field: unknown): boolean {
  if (listNames.test(name)) return Array.isArray(field);
  // An id of a picture is no address.
  const isAddress = /^(?!id).*(img|icons?|photo|image|url)(on|off)?$/i.test(name);
  return isAddress ? typeof field === 'string' : field !== null;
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
  const known = Object.entries(value).filter(([name, field]) => isSound(name, field));
  return Object.fromEntries(known.map(([name, field]) => [name, withoutNulls(field)]));
}
