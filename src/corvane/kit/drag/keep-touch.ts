import type { View } from 'react-native';

type Holder = {
  isHolding: () => boolean;
  /** What was held was let go at this point of the window. */
  drop: (x: number, y: number) => void;
};

/** The phone gives a touch to one gesture: what moves a thing neither scrolls nor opens anything. */
export function keepTouch(_view: View, _holder: Holder): () => void {
  return () => undefined;
}
