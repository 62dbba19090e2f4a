const wholes = new WeakMap<object, object>();

/** The full house behind one that was `narrowed`; any other object is returned as it is. */
export const wholeOf = <Owner extends object>(seen: Owner) => (wholes.get(seen) ?? seen) as Owner;

/** The same object with shorter lists. All other fields are read and written on the original. */
export function narrowed<Owner extends object>(whole: Owner, less: Partial<Owner>): Owner {
  // Frozen, because whatever is added to a shortened list would be lost.
  Object.values(less).forEach(Object.freeze);
  const seen = new Proxy(whole, { get: (_, name) => Reflect.get(name in less ? less : whole, name) });
  wholes.set(seen, whole);
  return seen;
}

/**
 * A part of the state of a house, a device or an account, kept by the file that uses it, so that no shared type has to
 * list them all. It is made when first asked for, and ends with its owner.
 */
export function part<Owner extends object, Part extends object>(make: (owner: Owner) => Part) {
  const parts = new WeakMap<Owner, Part>();
  return (seen: Owner): Part => {
    const owner = wholeOf(seen);
    const known = parts.get(owner) ?? make(owner);
    parts.set(owner, known);
    return known;
  };
}
