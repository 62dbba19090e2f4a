const wholes = new WeakMap<object, object>();

/** What stands behind something `narrowed`; everything else is whole itself. */
export const wholeOf = <Owner extends object>(seen: Owner) => (wholes.get(seen) ?? seen) as Owner;

/** The same thing with less to be seen in it. Whatever else is read or changed is the thing's own. */
export function narrowed<Owner extends object>(whole: Owner, less: Partial<Owner>): Owner {
  // What is added to a list that is cut short would be lost.
  Object.values(less).forEach(Object.freeze);
  const seen = new Proxy(whole, { get: (_, name) => Reflect.get(name in less ? less : whole, name) });
  wholes.set(seen, whole);
  return seen;
}

/**
 * A part of the state of a house, a device or an account that the file beside it keeps, so that no shared table lists
 * them all. It is made when first asked for, and ends with its owner.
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
