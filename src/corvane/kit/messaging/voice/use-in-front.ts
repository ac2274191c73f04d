import { useForeground } from '@/core/device/foreground';
import { useIsFocused } from '@/corvane/kit/navigation/router';

import { useCallUnderWay } from './call-under-way';

/**
 * Whether a person can see this screen, and speaks to nobody else. No microphone listens behind
 * their back.
 */
export function useInFront(): boolean {
  const foreground = useForeground();
  const focused = useIsFocused();
  const calling = useCallUnderWay();
  return foreground && focused && !calling;
}
