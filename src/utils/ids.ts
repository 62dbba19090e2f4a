type Id = string | number;

/** The server sends one id now as a number, now as digits: 5 and "5" are the same. */
export function sameId(a: unknown, b: unknown): boolean {
  return a != null && b != null && String(a) === String(b);
}

export function hasId(ids: readonly Id[], id: unknown): boolean {
  return ids.some((each) => sameId(each, id));
}

export function withoutId<Each extends Id>(ids: readonly Each[], id: unknown): Each[] {
  return ids.filter((each) => !sameId(each, id));
}

/** The selected ids after a tap on `id`, in the order of choosing. */
export function toggleId<Each extends Id>(ids: readonly Each[], id: Each): Each[] {
  return hasId(ids, id) ? withoutId(ids, id) : [...ids, id];
}
