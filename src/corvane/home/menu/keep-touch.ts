import type { View } from 'react-native';

type Tile = {
  isHeld: () => boolean;
  /** The tile was let go at this point of the window. */
  drop: (x: number, y: number) => void;
};

/** The phone gives a touch to one gesture: what moves a tile neither scrolls nor opens anything. */
export function keepTouch(_view: View, _tile: Tile): () => void {
  return () => undefined;
}
