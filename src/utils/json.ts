/** The parsed text, or `fallback` when there is none or it cannot be read. */
export function parseJson<Value>(text: string | null | undefined, fallback: Value): Value {
  if (!text) return fallback;
  try {
    return JSON.parse(text) ?? fallback;
  } catch {
    return fallback;
  }
}
