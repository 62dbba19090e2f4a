/*
 * Keeps one deadline for each run of the effect and one timer aimed at it: losing focus clears the
 * timer, and gaining focus sets it again for the time that is left.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

/** Acts again so many seconds after it came to rest, while the screen is in front. */
export function useRepeat(seconds: number | undefined, isResting: boolean, act: () => void): void {
  const screen = useContext(NavigationContext);
  const repeat = useEffectEvent(act);
  useEffect(() => {
    if (!seconds || !isResting) return;
    // Time spent behind another screen counts: with 30 seconds and a return after 40, the delay is
    // negative and `act` runs at once.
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
  }, [seconds, isResting, screen]);
}
