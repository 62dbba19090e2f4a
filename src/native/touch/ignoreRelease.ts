/** Phones need nothing here, see the browser's version. */
export function ignoreRelease(): void {}
