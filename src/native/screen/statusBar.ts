import { setStatusBarStyle } from 'expo-status-bar';

/** The colour of the clock and signs at the top: "light" on dark pages. */
export const statusBar = { setStyle: (style: 'light' | 'dark') => setStatusBarStyle(style, true) };
