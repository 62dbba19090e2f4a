import { useStatusBar } from '../../components/page/useStatusBar';
import { useNavigation } from '../../navigation/useNavigation';
import { Examples } from './Examples';

/** The examples of commands, as a screen. */
export function VoiceQuestion() {
  const { pop } = useNavigation();
  useStatusBar('light');
  return <Examples close={() => pop()} />;
}
