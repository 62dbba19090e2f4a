import { requireNativeModule } from 'expo';
import * as Location from 'expo-location';
import { isIOS } from '../platform';

export interface Position {
  longitude: number;
  latitude: number;
}

/** `blocked`: the system no longer asks the person, so only the phone's settings can allow it. */
export type LocationPermission = 'granted' | 'refused' | 'blocked';

const PATIENCE = 15_000;

/** The native module in `modules`, which works without Google's services. */
interface Android {
  find: (patience: number) => Promise<Position>;
}

export const phoneLocation = {
  async requestPermission(): Promise<LocationPermission> {
    const { granted, canAskAgain, android } = await Location.requestForegroundPermissionsAsync();
    // An approximate position may be anywhere in the town.
    if (granted && android?.accuracy !== 'coarse') return 'granted';
    return canAskAgain ? 'refused' : 'blocked';
  },
  /** Rejects when the position can't be found or isn't allowed. */
  async currentPosition(): Promise<Position> {
    // Asks for the permission if that has not happened yet.
    await Location.requestForegroundPermissionsAsync();
    if (!isIOS) return requireNativeModule<Android>('PhonePosition').find(PATIENCE);
    const late = new Promise<never>((_, reject) => setTimeout(reject, PATIENCE));
    const { coords } = await Promise.race([Location.getCurrentPositionAsync(), late]);
    return coords;
  },
};
