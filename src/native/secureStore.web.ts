/** Browsers have no protected store, so the demo keeps these entries in `localStorage`. */
export const secureStore = {
  getItem: async (key: string) => localStorage.getItem(key),
  setItem: async (key: string, value: string) => localStorage.setItem(key, value),
  removeItem: async (key: string) => localStorage.removeItem(key),
};
