import { useInFront } from '@/core/navigation/use-in-front';

import { useCallUnderWay } from './call-under-way';

/** No microphone listens behind a person's back, nor while they speak to somebody else. */
export function useMayListen(): boolean {
  const inFront = useInFront();
  const calling = useCallUnderWay();
  return inFront && !calling;
}
