/**
 * Keeps values in a map shared by the whole module; a missing key reads as null.
 */
const values = new Map<string, string>();

export const secureStore = {
  get: async (key: string) => values.get(key) ?? null,
  set: async (key: string, value: string) => void values.set(key, value),
  delete: async (key: string) => void values.delete(key),
};
