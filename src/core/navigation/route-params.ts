import { useRoute } from 'expo-router';

import { textOf } from '@/core/api/answers';

/**
 * The parameters of the current route. `useLocalSearchParams` decodes them a second time, which
 * throws for a name such as "100% wool" and corrupts a URL such as ".../Job %234/a.png".
 */
export function useRouteTexts(): Partial<Record<string, string>> {
  const params = Object.entries((useRoute().params ?? {}) as Record<string, unknown>);
  return Object.fromEntries(params.map(([name, value]) => [name, textOf([value].flat()[0])]));
}

/**
 * The numeric id in a route such as `/post/12`. Undefined for anything else: the screen then shows
 * "not found" and sends no request.
 */
export const useRouteId = (name = 'id'): number | undefined => idIn(useRouteTexts()[name]);

/** Parses an id: a whole number from 1. */
export function idIn(text = ''): number | undefined {
  const id = /^\d+$/.test(text) ? Number(text) : 0;
  return id > 0 && Number.isSafeInteger(id) ? id : undefined;
}
