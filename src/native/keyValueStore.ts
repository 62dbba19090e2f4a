/*
 * Hands each call straight to AsyncStorage and returns its promise, so a storage failure rejects
 * at the caller.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts under the names of `LocalStorageKeys`. */
export const keyValueStore = {
  getItem: (key: string) => AsyncStorage.getItem(key),
  setItem: (key: string, value: string) => AsyncStorage.setItem(key, value),
  removeItem: (key: string) => AsyncStorage.removeItem(key),
};
