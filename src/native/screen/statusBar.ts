import { setStatusBarStyle } from 'expo-status-bar';

/** The color of the status bar's text and icons: "light" on dark pages. */
export const statusBar = { setStyle: (style: 'light' | 'dark') => setStatusBarStyle(style, true) };
