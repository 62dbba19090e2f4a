/** Thrown where somebody may not or cannot do what they ask: they read `message`, the app acts on `code` and `result`. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number | string = 1,
    readonly result?: unknown,
  ) {
    super(message);
  }
}
