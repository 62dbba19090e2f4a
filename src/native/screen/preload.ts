import type { ImageSourcePropType } from 'react-native';

/** A phone has all pictures with the app. */
export function preload(_picture: ImageSourcePropType): void {}
