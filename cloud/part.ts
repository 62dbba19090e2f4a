/**
 * A part of the state of a house, a device or an account that the file beside it keeps, so that no shared table lists
 * them all. It is made when first asked for, and ends with its owner.
 */
export function part<Owner extends object, Part extends object>(make: (owner: Owner) => Part) {
  const parts = new WeakMap<Owner, Part>();
  return (owner: Owner): Part => {
    const known = parts.get(owner) ?? make(owner);
    parts.set(owner, known);
    return known;
  };
}
