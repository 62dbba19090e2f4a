/*
 * Hosts the voice page without navigation: settings and examples slide in as sheets bound to the
 * same signal.
 */
import { useState } from 'react';
import { useStatusBarWhile } from '../../components/page/useStatusBar';
import { useTheme } from '../../store/hooks';
import { Examples } from './Examples';
import { openSheet } from './openSheet';
import { SettingsPage } from './SettingsPage';
import { VoiceControl } from './VoiceControl';

interface Props {
  left: AbortSignal;
  close: () => void;
}

/** The voice page as an overlay. Settings and examples open above it, not as screens. */
export function VoiceOverlay({ left, close }: Props) {
  const { isDark } = useTheme();
  const [isSetUp, setSetUp] = useState(false);
  // The settings follow the theme, so in the light one they need dark status bar text. The night
  // pages always need light text.
  useStatusBarWhile(true, isSetUp && !isDark ? 'dark' : 'light');
  return (
    <VoiceControl
      left={left}
      close={close}
      openSettings={async (callbacks) => {
        setSetUp(true);
        await openSheet(left, {
          from: 'right',
          render: (back) => <SettingsPage {...callbacks} onBack={() => back()} onSaved={() => back()} />,
        });
        // Runs once the sheet has been answered, which restores the light status bar.
        setSetUp(false);
      }}
      openExamples={() =>
        void openSheet(left, { from: 'right', render: (back) => <Examples close={() => back()} /> })
      }
    />
  );
}
