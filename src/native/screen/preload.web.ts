import type { ImageSourcePropType } from 'react-native';

/** A browser must fetch what it shows when there is no network while there is one. */
export function preload(picture: ImageSourcePropType): void {
  new Image().src = typeof picture === 'string' ? picture : ((picture as { uri?: string }).uri ?? '');
}
