import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

/**
 * Runs `act` this many seconds after each new `answer`, while the screen is in front. If it became due behind another
 * screen, it runs on return. Does nothing while there is no answer.
 */
export function useRepeat(seconds: number | undefined, answer: unknown, act: () => void): void {
  const screen = useContext(NavigationContext);
  const repeat = useEffectEvent(act);
  useEffect(() => {
    if (!seconds || answer === undefined) return;
    const due = Date.now() + seconds * 1000;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = () => clearTimeout(timer);
    const wait = () => {
      stop();
      timer = setTimeout(() => repeat(), due - Date.now());
    };
    if (screen?.isFocused() ?? true) wait();
    const ends = [screen?.addListener('focus', wait), screen?.addListener('blur', stop), stop];
    return () => ends.forEach((end) => end?.());
  }, [seconds, answer, screen]);
}
