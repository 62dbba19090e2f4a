/** Browsers take the end of a long press for a tap on whatever has appeared under the finger, so this drops it. */
export function ignoreRelease(): void {
  const released = new AbortController();
  for (const end of ['touchend', 'touchcancel', 'mouseup']) {
    const ignore = (event: Event) => {
      event.preventDefault();
      released.abort();
    };
    addEventListener(end, ignore, { capture: true, passive: false, signal: released.signal });
  }
}
