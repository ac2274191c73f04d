import { useEffect, useEffectEvent } from 'react';

/** Before the beginning of something, at neither end, or at its end. */
export type Edge = -1 | 0 | 1;

/** At which end of a length a point lies, when the ends are so deep. */
export function edgeAt(point: number, start: number, length: number, depth: number): Edge {
  if (point < start + depth) return -1;
  return point > start + length - depth ? 1 : 0;
}

/** Goes on, step by step, for as long as what is moved is held at an edge. */
export function useStepsAtEdge(edge: Edge, every: number, step: (edge: Edge) => void) {
  const act = useEffectEvent(step);
  useEffect(() => {
    if (edge === 0) return;
    const timer = setInterval(() => act(edge), every);
    return () => clearInterval(timer);
  }, [edge, every]);
}
