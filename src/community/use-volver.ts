import { useRouter } from 'expo-router';

/** The way back from a screen that lies over the tabs. One opened from outside leads to the feed. */
export function useVolver(): () => void {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.replace('/'));
}
