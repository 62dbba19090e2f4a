import { AccessibilityInfo, type View } from 'react-native';

/** Takes a screen reader to what has just appeared. */
export function focusOn(view: View | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
