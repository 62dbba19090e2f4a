import { Appearance } from 'react-native';

/** Makes the keyboard, other parts of the system and web pages follow the app's look. */
export const setSystemLook = (look: 'light' | 'dark'): void => Appearance.setColorScheme(look);
