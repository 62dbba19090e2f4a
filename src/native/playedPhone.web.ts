/** What only a phone can start is played from the browser's console, and by the browser tests, through `phone`. */
export function addToPhone(actions: Record<string, (...args: never[]) => void>): void {
  const scope = globalThis as { phone?: object };
  scope.phone = { ...scope.phone, ...actions };
}
