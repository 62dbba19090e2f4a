import type { View } from 'react-native';

/** Takes keys and a screen reader to what has just appeared, unless a field in it has them already. */
export function focusOn(view: View | null): void {
  const element = view as unknown as HTMLElement | null;
  if (!element || element.contains(document.activeElement)) return;
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}
