/** A device in the gateway's own terms: the type of its gateway, its id there and the gateway's order, as in `4-7-2`. */
export const lanDeviceKey = (type: string, id: string, order: string) => `${type}-${id}-${order}`;

export const lanStatusRequest = (deviceKey: string) => `request-2-${deviceKey}-a-a`;

export const lanCommand = (deviceKey: string, code: number, value: number) =>
  `request-2-${deviceKey}-${code}-${value}`;
