import { isBrowser } from '../platform';

/** For scroll views with text fields: a tap works at once while the keyboard is open, and a drag closes it. */
export const belowField = {
  keyboardShouldPersistTaps: 'handled',
  // Browsers also scroll by themselves to the focused field, which would close the keyboard at once.
  keyboardDismissMode: isBrowser ? 'none' : 'on-drag',
} as const;
