import type { ImageSourcePropType } from 'react-native';

/** Loads a picture early that must show when there is no network. */
export function preload(picture: ImageSourcePropType): void {
  new Image().src = typeof picture === 'string' ? picture : ((picture as { uri?: string }).uri ?? '');
}
