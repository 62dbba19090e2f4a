import { Appearance } from 'react-native';

/** What the system draws, such as the keyboard, and pages of the web follow the app's look. */
export const setSystemLook = (look: 'light' | 'dark'): void => Appearance.setColorScheme(look);
