import { lazy, Suspense, useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { backButton } from '../../native/backButton';
import { overlayStack, type AnyOverlay } from '../../utils/overlays';
import { AlertView } from './AlertView';
import { Layer } from './Layer';
import { SpinnerView, ToastView } from './feedback';

const SheetView = lazy(() => import('./SheetView'));
const PickerView = lazy(() => import('./PickerView'));
const InputView = lazy(() => import('./InputView'));
const MenuView = lazy(() => import('./MenuView'));

function draw(overlay: AnyOverlay) {
  switch (overlay.kind) {
    case 'toast':
      return <ToastView {...overlay} />;
    case 'spinner':
      return <SpinnerView {...overlay} />;
    case 'alert':
      return <AlertView {...overlay} />;
    case 'sheet':
      return <SheetView {...overlay} />;
    case 'picker':
      return <PickerView {...overlay} />;
    case 'input':
      return <InputView {...overlay} />;
    case 'menu':
      return <MenuView {...overlay} />;
    case 'view': {
      const { render, from = 'center', mustAnswer } = overlay.options;
      return (
        <Layer open={overlay.open} from={from} onBackdrop={mustAnswer ? undefined : () => overlay.close()}>
          {render(overlay.close)}
        </Layer>
      );
    }
  }
}

function mustAnswer({ kind, options }: AnyOverlay): boolean {
  return (kind === 'alert' || kind === 'view') && Boolean(options.mustAnswer);
}

/** Draws the stack of overlays, once, above everything else. */
export function OverlayHost() {
  const stack = useSyncExternalStore(overlayStack.watch, overlayStack.get, overlayStack.get);
  const asking = stack.filter(({ kind, open }) => open && kind !== 'toast' && kind !== 'spinner');
  const isAsking = asking.length > 0;

  useEffect(() => {
    if (!isAsking) return;
    return backButton.on(() => {
      const top = overlayStack.get().findLast(({ kind, open }) => open && kind !== 'toast' && kind !== 'spinner');
      if (top && !mustAnswer(top)) top.close();
      return Boolean(top);
    });
  }, [isAsking]);

  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {stack.map((overlay) => (
        <Suspense key={overlay.id} fallback={null}>
          {draw(overlay)}
        </Suspense>
      ))}
    </View>
  );
}
