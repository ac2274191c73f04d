import { useForeground } from '@/core/device/foreground';

import { useIsFocused } from './router';

/** Whether people can see this screen. */
export function useInFront(): boolean {
  const focused = useIsFocused();
  const foreground = useForeground();
  return focused && foreground;
}
