import type { TextInputChangeEvent } from 'react-native';

/** Phones keep the cursor in place when the app changes the typed text, so they need nothing here. */
export const keepCursor: ((event: TextInputChangeEvent) => void) | undefined = undefined;
