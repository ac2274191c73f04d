import type { View } from 'react-native';

type Tile = {
  isHeld: () => boolean;
  /** The tile was let go at this point of the window. */
  drop: (x: number, y: number) => void;
};

/**
 * A browser has uses of its own for a touch or a mouse that moves a tile. It scrolls with a finger
 * that moves up or down, and then takes the touch away from whoever follows it, unless the moves are
 * refused. And it counts press and release as a click on the tile, however far that was moved.
 */
export function keepTouch(view: View, { isHeld, drop }: Tile): () => void {
  const element = view as unknown as HTMLElement;
  const watch = new AbortController();
  const { signal } = watch;
  let wasHeld = false;

  const refuse = (event: TouchEvent) => {
    if (isHeld()) event.preventDefault();
  };
  // The gesture only knows where the last move was, which a busy browser may have left out.
  const letGo = ({ clientX, clientY }: PointerEvent) => {
    wasHeld = isHeld();
    if (wasHeld) drop(clientX, clientY);
  };
  const swallow = (event: MouseEvent) => {
    if (wasHeld) event.stopPropagation();
    wasHeld = false;
  };
  element.addEventListener('touchmove', refuse, { signal, passive: false });
  element.addEventListener('pointerup', letGo, { signal, capture: true });
  element.addEventListener('click', swallow, { signal, capture: true });
  return () => watch.abort();
}
