/** The browser build stores values unencrypted, which is acceptable only for trying the app. */
export const secureStore = {
  get: async (key: string): Promise<string | null> => localStorage.getItem(key),
  set: async (key: string, value: string): Promise<void> => localStorage.setItem(key, value),
  delete: async (key: string): Promise<void> => localStorage.removeItem(key),
};
