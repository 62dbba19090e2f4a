import { openOverlay, type ViewOptions } from '../../utils/overlays';

/** Opens a sheet above the voice page. The back button closes neither; the sheet closes together with the page. */
export function openSheet(left: AbortSignal, options: ViewOptions) {
  const { answer, close } = openOverlay('view', { ...options, ignoresBack: true });
  left.addEventListener('abort', () => close());
  return answer;
}
