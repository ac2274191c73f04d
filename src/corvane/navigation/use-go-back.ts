import { useRouter, type Href } from './router';

/** Goes back, or opens `fallback` in place of the screen where there is nothing to go back to. */
export function useGoBack(fallback?: Href): () => void {
  const router = useRouter();
  return () => {
    if (router.canGoBack()) router.back();
    else if (fallback) router.replace(fallback);
  };
}
