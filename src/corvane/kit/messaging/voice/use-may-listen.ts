import { useInFront } from '@/core/navigation/use-in-front';

import { useCallUnderWay } from './call-under-way';

/** Whether the microphone may be open: only while the screen is in front and no call is active. */
export function useMayListen(): boolean {
  const inFront = useInFront();
  const calling = useCallUnderWay();
  return inFront && !calling;
}
