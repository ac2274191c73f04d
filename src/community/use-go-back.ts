import { useRouter, type Href } from 'expo-router';

/** The way back from a screen that lies over the tabs. One opened from outside leads to a tab. */
export function useGoBack(tab: Href = '/'): () => void {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.replace(tab));
}
