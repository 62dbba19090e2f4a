import { useEffect, useState } from 'react';
import { notices } from './notices';
import { useReturnFromBackground } from './useReturnFromBackground';

/** Whether the phone lets the app notify, asked again on each return from its settings. */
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
    /** Until the next return. */
    ignore: () => setAllowed(true),
  };
}
