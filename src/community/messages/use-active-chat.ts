import { useIsFocused } from 'expo-router';

import { useForeground } from '@/core/device/foreground';

/** Whether somebody is looking at this screen, so that it may ask the server for news. */
export function useChatActivo(): boolean {
  const focused = useIsFocused();
  return useForeground() && focused;
}
