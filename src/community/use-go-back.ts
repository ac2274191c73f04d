import { useRouter, type Href } from 'expo-router';

/**
 * Returns a function that goes back to the previous screen. If there is none, as when a link opened
 * the app, it goes to `tab`.
 */
export function useGoBack(tab: Href = '/'): () => void {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.replace(tab));
}
