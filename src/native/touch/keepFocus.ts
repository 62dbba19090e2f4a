import type { ViewProps } from 'react-native';

/** For controls that belong to the focused field: phones leave it the focus by themselves. */
export const keepFocus: ViewProps = {};
