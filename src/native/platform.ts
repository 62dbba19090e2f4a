import { Platform } from 'react-native';

export const isIOS = Platform.OS === 'ios';
export const isBrowser: boolean = false;
/** Phones take it by themselves. */
export const systemFont: string | undefined = undefined;
