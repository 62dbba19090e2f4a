/** Not every browser lets a phone vibrate. */
export function vibrateButton(): void {
  navigator.vibrate?.(50);
}
