import { useEffect, useState } from 'react';
import { notices } from './notices';
import { useReturnFromBackground } from './useReturnFromBackground';

/** Whether the phone allows notifications. Checked again when the person returns to the app. */
export function useNotices() {
  const [areAllowed, setAllowed] = useState(true);
  const check = () => {
    notices.areAllowed().then(setAllowed, (failure) => console.warn('notices', failure));
  };
  useEffect(check, []);
  useReturnFromBackground(check);
  return {
    areAllowed,
    openSettings: () => void notices.openSettings().then(check),
    /** Hides the hint until the person returns to the app the next time. */
    ignore: () => setAllowed(true),
  };
}
