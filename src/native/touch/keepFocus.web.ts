/*
 * Cancels the default action of a mouse press, which would take the focus from the field.
 */
import type { ViewProps } from 'react-native';

export const keepFocus = { onMouseDown: (event: Event) => event.preventDefault() } as ViewProps;
