import { useNavigation, useRouter, type Href } from './router';

/** Goes back. If there is no previous screen, replaces the current one with `fallback`. */
export function useGoBack(fallback?: Href): () => void {
  const router = useRouter();
  return () => {
    if (router.canGoBack()) router.back();
    else if (fallback) router.replace(fallback);
  };
}

/**
 * `useGoBack` for use after an async action: does nothing if the user has left the screen
 * meanwhile.
 */
export function useGoBackFromHere(fallback?: Href): () => void {
  const navigation = useNavigation();
  const goBack = useGoBack(fallback);
  return () => {
    if (navigation.isFocused()) goBack();
  };
}
