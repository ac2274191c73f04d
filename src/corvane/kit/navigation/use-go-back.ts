import { useNavigation, useRouter, type Href } from './router';

/** Goes back, or opens `fallback` in place of the screen where there is nothing to go back to. */
export function useGoBack(fallback?: Href): () => void {
  const router = useRouter();
  return () => {
    if (router.canGoBack()) router.back();
    else if (fallback) router.replace(fallback);
  };
}

/** The same after something that took its time: whoever has left the screen meanwhile stays where they are. */
export function useGoBackFromHere(fallback?: Href): () => void {
  const navigation = useNavigation();
  const goBack = useGoBack(fallback);
  return () => {
    if (navigation.isFocused()) goBack();
  };
}
