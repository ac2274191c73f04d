import type { View } from 'react-native';

/** The phone gives a touch to one gesture: once a tile is being moved, nothing scrolls with it. */
export function holdScroll(_view: View, _isHeld: () => boolean): () => void {
  return () => undefined;
}
