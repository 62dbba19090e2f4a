import { AccessibilityInfo, type View } from 'react-native';

/** Moves the screen reader to a view that has just appeared. */
export function focusOn(view: View | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
