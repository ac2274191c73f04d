import { useEffect, useEffectEvent } from 'react';

/** The position of a point: at the start edge (-1), at neither edge (0), or at the end edge (1). */
export type Edge = -1 | 0 | 1;

/** Which edge of a span a point is in, if each edge is `depth` wide. */
export function edgeAt(point: number, start: number, length: number, depth: number): Edge {
  if (point < start + depth) return -1;
  return point > start + length - depth ? 1 : 0;
}

/** Calls `step` every `every` ms while a dragged item is held at an edge. */
export function useStepsAtEdge(edge: Edge, every: number, step: (edge: Edge) => void) {
  const act = useEffectEvent(step);
  useEffect(() => {
    if (edge === 0) return;
    const timer = setInterval(() => act(edge), every);
    return () => clearInterval(timer);
  }, [edge, every]);
}
