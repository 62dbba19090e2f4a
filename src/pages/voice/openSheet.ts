import { openOverlay, type ViewOptions } from '../../utils/overlays';

/** Covers the voice page, which the back button then does not close, and goes with it. */
export function openSheet(left: AbortSignal, options: ViewOptions) {
  const { answer, close } = openOverlay('view', { ...options, ignoresBack: true });
  left.addEventListener('abort', () => close());
  return answer;
}
