import type { ViewProps } from 'react-native';

/** For buttons beside a text field that keeps the focus. Phones leave it there by themselves. */
export const keepFocus: ViewProps = {};
