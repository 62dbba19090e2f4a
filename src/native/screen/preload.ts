import type { ImageSourcePropType } from 'react-native';

/** Phones have all pictures installed with the app. */
export function preload(_picture: ImageSourcePropType): void {}
