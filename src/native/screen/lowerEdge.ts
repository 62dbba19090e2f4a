import { createContext, use } from 'react';
import { BottomSafeMargin } from './screen';

/** How much of a screen's lower end is covered: by the phone's own edge, and by what floats there. */
export const LowerEdge = createContext(BottomSafeMargin);

/** What scrolls ends above it. */
export const useLowerEdge = () => use(LowerEdge);
