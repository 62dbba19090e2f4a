import { useState } from 'react';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWayBack } from '../../navigation/useWayBack';
import { SettingsPage } from './SettingsPage';

/** The voice settings as a screen, which the phone's wake word opens, too. */
export function VoiceSetting() {
  const { pop, popToTop } = useNavigation();
  const { callBack, broadCastCallBack } = useParams<'VoiceSetting'>();
  /** The wake word was turned on, so the way back skips the screens that led here. */
  const [isDone, setDone] = useState(false);
  const toTop = isDone ? popToTop : undefined;
  useWayBack(toTop);
  return (
    <SettingsPage
      isScreen
      callBack={callBack}
      broadCastCallBack={(isSpeechBroadcast, isWakeUp) => {
        setDone(isWakeUp === 1);
        broadCastCallBack?.(isSpeechBroadcast, isWakeUp);
      }}
      onBack={toTop}
      onSaved={() => pop()}
    />
  );
}
