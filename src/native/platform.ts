import { Platform } from 'react-native';

export const isIOS = Platform.OS === 'ios';
export const isBrowser: boolean = false;
/** Undefined, because phones use their system font anyway. */
export const systemFont: string | undefined = undefined;
