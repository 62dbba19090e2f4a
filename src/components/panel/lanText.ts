import type { Attributes } from './fields';

/** A gateway's status of a device with one value: any name, "_" and the value. */
export const lanValue =
  (wire: string) =>
  (statusText: string): Attributes => ({ [wire]: statusText.split('_')[1] });
