/*
 * Draws the screens and, above them, the overlays of the shared `overlayStack`, in the order of
 * the stack. Other code changes that stack, this host follows it, and `OverlayView` picks the
 * component by `kind`. While a covering overlay is present, the host also takes over the back
 * button. An overlay that fails to render is closed by its own error boundary, so the screens and
 * the other overlays go on.
 */
import { useEffect, useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { backButton } from '../../native/touch/backButton';
import { Background } from '../../native/screen/Background';
import { covers, isHeld, overlayStack, turnAway, type AnyOverlay } from '../../utils/overlays';
import { ErrorBoundary } from '../ErrorBoundary';
import { AlertView } from './AlertView';
import { SpinnerView, ToastView } from './feedback';
import { InputView } from './InputView';
import { Layer } from './Layer';
import { MenuView } from './MenuView';
import { PickerView } from './PickerView';
import { SheetView } from './SheetView';

function OverlayView({ overlay }: { overlay: AnyOverlay }) {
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
        <Layer open={overlay.open} from={from} onBackdrop={mustAnswer ? undefined : overlay.close}>
          {render(overlay.close)}
        </Layer>
      );
    }
  }
}

/** Handles the back button for the topmost overlay. Returns false if the screen must handle it. */
function goBack(): boolean {
  // Overlays that don't cover the page are skipped, even if they lie on top.
  const top = overlayStack.get().findLast(covers);
  if (!top) return false;
  // Returning true uses up the press, so a held overlay stays and the screen below doesn't react
  // either.
  if (isHeld(top)) return true;
  turnAway(top);
  // Back also leaves the screen that started the spinner, unless it is the first one of a tab.
  if (top.kind === 'spinner') backButton.press();
  return true;
}

/** The screens, and above them the stack of overlays. */
export function OverlayHost({ children }: { children: ReactNode }) {
  const stack = useSyncExternalStore(overlayStack.watch, overlayStack.get, overlayStack.get);
  const isCovered = stack.some(covers);

  // The effect depends on the boolean, so a second covering overlay doesn't register the handler
  // again. `goBack` reads the stack at each press and needs no fresh copy.
  useEffect(() => {
    if (!isCovered) return;
    return backButton.on(goBack);
  }, [isCovered]);

  return (
    <>
      <Background isCovered={isCovered}>{children}</Background>
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        {stack.map((overlay) => (
          <ErrorBoundary key={overlay.id} onError={() => overlay.close()}>
            <OverlayView overlay={overlay} />
          </ErrorBoundary>
        ))}
      </View>
    </>
  );
}
