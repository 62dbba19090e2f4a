import * as Location from 'expo-location';
import type { Position } from '../../utils/coordinates';

/** `blocked`: the phone does not ask the person any more. */
export type LocationPermission = 'granted' | 'refused' | 'blocked';

const PATIENCE = 15_000;

export const phoneLocation = {
  async requestPermission(): Promise<LocationPermission> {
    const { granted, canAskAgain, android } = await Location.requestForegroundPermissionsAsync();
    // A rough position could be anywhere in the town.
    if (granted && android?.accuracy !== 'coarse') return 'granted';
    return canAskAgain ? 'refused' : 'blocked';
  },
  /** Where the satellites see it; rejects when it cannot be found or may not be known. */
  async currentPosition(): Promise<Position> {
    // Whoever has not been asked is asked now.
    await Location.requestForegroundPermissionsAsync();
    // Phones without the services that it asks may never answer.
    const late = new Promise<never>((_, reject) => setTimeout(reject, PATIENCE));
    const { coords } = await Promise.race([Location.getCurrentPositionAsync(), late]);
    return coords;
  },
};
