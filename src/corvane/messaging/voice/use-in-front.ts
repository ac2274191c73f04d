import { useForeground } from '@/core/device/foreground';
import { useIsFocused } from '@/corvane/navigation/router';

/** Whether a person can see this screen. No microphone listens behind their back. */
export function useInFront(): boolean {
  const foreground = useForeground();
  const focused = useIsFocused();
  return foreground && focused;
}
