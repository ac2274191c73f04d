import { useRoute } from './router';

/**
 * What the route's parameters say. `useLocalSearchParams` decodes them once more, which ends at a name
 * such as "100% wool", and changes an address such as ".../Job %234/a.png".
 */
export function useRouteTexts(): Partial<Record<string, string>> {
  const params = (useRoute().params ?? {}) as Record<string, string | string[] | undefined>;
  return Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, [value ?? ''].flat()[0]]),
  );
}
