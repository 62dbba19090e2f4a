import { useEffect, useRef } from 'react';
import { openOverlay, type ViewOptions } from '../../utils/overlays';

/** Opens dialogs that close when their screen is left. */
export function useOwnView() {
  const leave = useRef(() => {});
  useEffect(() => () => leave.current(), []);
  return (options: ViewOptions) => {
    const view = openOverlay('view', options);
    leave.current = view.close;
    return view;
  };
}

/** Like `openView`, for a dialog that follows what its screen learns while it is open. */
export function useView(options: ViewOptions): () => void {
  const redraw = useRef<(options: ViewOptions) => void>(undefined);
  useEffect(() => redraw.current?.(options));
  return () => {
    redraw.current = openOverlay('view', options).redraw;
  };
}
