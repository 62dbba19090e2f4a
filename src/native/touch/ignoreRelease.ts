/** Only browsers need to be told. */
export function ignoreRelease(): void {}
