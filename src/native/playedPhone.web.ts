/** Adds functions to the global `phone`, with which the console and browser tests play events of a real phone. */
export function addToPhone(actions: Record<string, (...args: never[]) => void>): void {
  const scope = globalThis as { phone?: object };
  scope.phone = { ...scope.phone, ...actions };
}
