import type { TextInputChangeEvent } from 'react-native';

/** When the app changes the typed text, a browser moves the cursor to the end. This puts it back in its place. */
export function keepCursor({ target }: TextInputChangeEvent): void {
  const field = target as unknown as HTMLInputElement;
  const { value: typed, selectionEnd } = field;
  // Some types of fields, such as numbers, don't tell where the cursor is.
  if (selectionEnd === null) return;
  // React writes the app's text into the field after this event.
  queueMicrotask(() => {
    if (field.value === typed) return;
    const place = Math.max(field.value.length - (typed.length - selectionEnd), 0);
    field.setSelectionRange(place, place);
  });
}
