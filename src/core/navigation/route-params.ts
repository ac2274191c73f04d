import { useRoute } from 'expo-router';

import { textOf } from '@/core/api/answers';

/**
 * What the route's parameters say. `useLocalSearchParams` decodes them once more, which ends at a name
 * such as "100% wool", and changes an address such as ".../Job %234/a.png".
 */
export function useRouteTexts(): Partial<Record<string, string>> {
  const params = Object.entries((useRoute().params ?? {}) as Record<string, unknown>);
  return Object.fromEntries(params.map(([name, value]) => [name, textOf([value].flat()[0])]));
}

/**
 * What the route names by a number, such as `/post/12`. Anything else names nothing: the screen says
 * that it wasn't found, and asks the server for nothing.
 */
export const useRouteId = (name = 'id'): number | undefined => idIn(useRouteTexts()[name]);

/** The id that a text holds. They are whole numbers from 1. */
export function idIn(text = ''): number | undefined {
  const id = /^\d+$/.test(text) ? Number(text) : 0;
  return id > 0 && Number.isSafeInteger(id) ? id : undefined;
}
