import type { View } from 'react-native';

/**
 * A browser scrolls with a finger that moves up or down, and then takes the touch away from
 * whoever follows it, unless the moves are refused.
 */
export function holdScroll(view: View, isHeld: () => boolean): () => void {
  const element = view as unknown as HTMLElement;
  const refuse = (move: TouchEvent) => {
    if (isHeld()) move.preventDefault();
  };
  element.addEventListener('touchmove', refuse, { passive: false });
  return () => element.removeEventListener('touchmove', refuse);
}
