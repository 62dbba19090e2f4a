import { useEffect, useRef } from 'react';
import { openOverlay, type ViewOptions } from '../../utils/overlays';

/** Opens dialogs that close together with their screen. */
export function useOwnView() {
  const leave = useRef(() => {});
  useEffect(() => () => leave.current(), []);
  return (options: ViewOptions) => {
    const view = openOverlay('view', options);
    leave.current = view.close;
    return view;
  };
}

/** Like `openView`, for a dialog that updates when its screen renders again. */
export function useView(options: ViewOptions): () => void {
  const redraw = useRef<(options: ViewOptions) => void>(undefined);
  useEffect(() => redraw.current?.(options));
  return () => {
    redraw.current = openOverlay('view', options).redraw;
  };
}
