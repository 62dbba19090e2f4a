import type { LocationPermission, Position } from './phoneLocation';
import { addToPhone } from '../playedPhone.web';

/** The played phone is in the demo house. */
let position: Position | undefined = { longitude: 120.207457, latitude: 30.210737 };
let permission: LocationPermission = 'granted';

addToPhone({
  /** `phone.moveTo()` without a position plays a phone that finds none. */
  moveTo: (to?: Position) => (position = to),
  allowLocation: (answer: LocationPermission) => (permission = answer),
});

export const phoneLocation = {
  requestPermission: async (): Promise<LocationPermission> => permission,
  async currentPosition(): Promise<Position> {
    if (!position || permission !== 'granted') throw new Error('no position');
    return position;
  },
};
