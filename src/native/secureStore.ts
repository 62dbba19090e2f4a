import * as SecureStore from 'expo-secure-store';

/** The phone's protected store, for the sign-in token and Wi-Fi passwords. */
export const secureStore = {
  getItem: SecureStore.getItemAsync,
  setItem: SecureStore.setItemAsync,
  removeItem: SecureStore.deleteItemAsync,
};
