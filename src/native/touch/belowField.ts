import { isBrowser } from '../platform';

/** For what scrolls where somebody may type: a tap counts at once, and a drag puts the keyboard away. */
export const belowField = {
  keyboardShouldPersistTaps: 'handled',
  // A browser also scrolls by itself, to the field that is about to be typed in.
  keyboardDismissMode: isBrowser ? 'none' : 'on-drag',
} as const;
