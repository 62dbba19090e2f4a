/** For records with only a floor's number: "B1" below the ground, else the number with `unit`. */
export const storeyText = (floor: number, unit: string) => (floor < 0 ? `B${-floor}` : floor + unit);

/** "1F  客厅"; nothing without a floor. */
export const placeText = (floorText?: string, roomName?: string) =>
  floorText ? `${floorText}  ${roomName ?? ''}` : '';
