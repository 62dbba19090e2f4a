import { createContext, use } from 'react';
import { BottomSafeMargin } from './screen';

/** How many points at the bottom of a screen are covered, by the phone's safe area and by floating buttons. */
export const LowerEdge = createContext(BottomSafeMargin);

/** Scrolling content must leave this much room at its end. */
export const useLowerEdge = () => use(LowerEdge);
