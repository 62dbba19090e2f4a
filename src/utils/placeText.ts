/** "1F  客厅"; nothing without a floor. */
export const placeText = (floorText?: string, roomName?: string) =>
  floorText ? `${floorText}  ${roomName ?? ''}` : '';
