/*
 * Gives the voice page a signal that lasts as long as the screen, and opens settings and examples
 * as further screens.
 */
import { useEffect, useState } from 'react';
import { useStatusBar } from '../../components/page/useStatusBar';
import { useNavigation } from '../../navigation/useNavigation';
import { VoiceControl } from './VoiceControl';

/** The voice page as a screen. */
export function VoiceControlPage() {
  const { pop, push } = useNavigation();
  const [stay] = useState(() => new AbortController());
  useStatusBar('light');
  // Covers ways out that don't call close, too. Aborting twice does no harm.
  useEffect(() => () => stay.abort(), [stay]);
  return (
    <VoiceControl
      left={stay.signal}
      close={() => {
        stay.abort();
        pop();
      }}
      openSettings={(callbacks) => push('VoiceSetting', callbacks)}
      openExamples={() => push('VoiceQuestion')}
    />
  );
}
