import type { View } from 'react-native';

/** Moves the focus, and so a screen reader, to a view that has just appeared, unless a field in it has it already. */
export function focusOn(view: View | null): void {
  const element = view as unknown as HTMLElement | null;
  if (!element || element.contains(document.activeElement)) return;
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}
