import type { Attributes } from './fields';

/** Reads the status text of a device with one value from a gateway: a name, "_" and the value. */
export const lanValue =
  (wire: string) =>
  (statusText: string): Attributes => ({ [wire]: statusText.split('_')[1] });
