/*
 * Makes the screens inert while an overlay covers them, and remembers the last focused element to
 * focus it again afterwards.
 */
import { useEffect, useRef, type ReactNode } from 'react';

export function Background({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  const left = useRef<Element>(null);
  useEffect(() => {
    // Focus on anything but the body means that something else has taken it, and it stays there.
    if (isCovered || document.activeElement !== document.body) return;
    // Returns the keyboard focus to where it was before the overlay opened.
    if (left.current instanceof HTMLElement && left.current.tagName !== 'INPUT')
      left.current.focus({ preventScroll: true });
  }, [isCovered]);
  return (
    <div
      inert={isCovered}
      onFocus={({ target }) => (left.current = target)}
      style={{ position: 'absolute', inset: 0, display: 'flex', flexDirection: 'column' }}
    >
      {children}
    </div>
  );
}
