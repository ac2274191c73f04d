import type { View } from 'react-native';

type Holder = {
  isHolding: () => boolean;
  /** Called when the dragged item is released, with window coordinates. */
  drop: (x: number, y: number) => void;
};

/** Does nothing on the phone: a touch goes to one gesture, so a drag neither scrolls nor taps. */
export function keepTouch(_view: View, _holder: Holder): () => void {
  return () => undefined;
}
