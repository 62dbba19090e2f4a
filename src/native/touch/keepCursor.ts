import type { TextInputChangeEvent } from 'react-native';

/** Where the app puts another text into a field than was typed: phones leave the cursor in its place by themselves. */
export const keepCursor: ((event: TextInputChangeEvent) => void) | undefined = undefined;
