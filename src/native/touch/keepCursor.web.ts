import type { TextInputChangeEvent } from 'react-native';

/** A browser would send the cursor to the end: what stands behind it stays there, as on phones. */
export function keepCursor({ target }: TextInputChangeEvent): void {
  const field = target as unknown as HTMLInputElement;
  const { value: typed, selectionEnd } = field;
  // Fields for numbers or addresses have no cursor to speak of.
  if (selectionEnd === null) return;
  // The app's own text is there as soon as the event is over.
  queueMicrotask(() => {
    if (field.value === typed) return;
    const place = Math.max(field.value.length - (typed.length - selectionEnd), 0);
    field.setSelectionRange(place, place);
  });
}
