import { requireNativeModule } from 'expo';
import * as Location from 'expo-location';
import type { Position } from '../../utils/coordinates';
import { isIOS } from '../platform';

/** `blocked`: the phone does not ask the person any more. */
export type LocationPermission = 'granted' | 'refused' | 'blocked';

const PATIENCE = 15_000;

/** Lies in `modules`. */
interface Android {
  find: (patience: number) => Promise<Position>;
}

export const phoneLocation = {
  async requestPermission(): Promise<LocationPermission> {
    const { granted, canAskAgain, android } = await Location.requestForegroundPermissionsAsync();
    // A rough position could be anywhere in the town.
    if (granted && android?.accuracy !== 'coarse') return 'granted';
    return canAskAgain ? 'refused' : 'blocked';
  },
  /** Rejects when it cannot be found or may not be known. */
  async currentPosition(): Promise<Position> {
    // Whoever has not been asked is asked now.
    await Location.requestForegroundPermissionsAsync();
    if (!isIOS) return requireNativeModule<Android>('PhonePosition').find(PATIENCE);
    const late = new Promise<never>((_, reject) => setTimeout(reject, PATIENCE));
    const { coords } = await Promise.race([Location.getCurrentPositionAsync(), late]);
    return coords;
  },
};
