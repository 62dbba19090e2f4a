import { useEffect, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';

interface TextLine {
  text: string;
  /** Whether it is on screen. */
  isOpen: boolean;
}

const empty: TextLine = { text: '', isOpen: false };

/** Kept when the page closes, so that people can go on typing later, but not after signing out. */
let kept = empty;
eventBus.on(NotificationKeys.kLogoutNotification, () => void (kept = empty));

/** The command that is being typed. */
export function useTextLine() {
  const [line, setLine] = useState(kept);
  useEffect(() => void (kept = line), [line]);
  return [line, setLine] as const;
}
