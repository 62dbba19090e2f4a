import type { PropsWithChildren } from 'react';
import { Page } from '../components/page/Page';
import { useTheme } from '../store/hooks';
import { openView } from '../utils/overlays';
import { lazyScreen } from './lazyScreen';

interface Props {
  /** Aborted as soon as the page closes, while it still slides away. */
  left: AbortSignal;
  close: () => void;
}

/** Shown while the voice page loads, in the same blue. */
function Empty({ close, children }: PropsWithChildren<Props>) {
  const { isDark } = useTheme();
  return (
    <Page
      backTitle="语音控制"
      onBack={close}
      transparent
      tint="#FFFFFF"
      background={isDark ? '#0D132F' : '#1D3999'}
    >
      {children}
    </Page>
  );
}

const VoiceOverlay = lazyScreen(
  async () => ({ default: (await import('../pages/voice/screens')).VoiceOverlay }),
  Empty,
);

/** The voice page slides in over the whole window. */
export const VoiceAnimateView = {
  async open() {
    const stay = new AbortController();
    await openView({
      from: 'right',
      render: (close) => <VoiceOverlay left={stay.signal} close={() => close()} />,
    });
    stay.abort();
  },
};
