/** Where the cloud says only a number: "B1" below the ground, and above it by this unit. */
export const storeyText = (floor: number, unit: string) => (floor < 0 ? `B${-floor}` : floor + unit);

/** "1F  客厅"; nothing without a floor. */
export const placeText = (floorText?: string, roomName?: string) =>
  floorText ? `${floorText}  ${roomName ?? ''}` : '';
