import type { View } from 'react-native';

type Holder = {
  isHolding: () => boolean;
  /** What was held was let go at this point of the window. */
  drop: (x: number, y: number) => void;
};

/**
 * A browser has uses of its own for a touch or a mouse that moves a thing. It scrolls with a finger
 * that moves up or down, and then takes the touch away from whoever follows it, unless the moves are
 * refused. And it counts press and release as a click on the thing, however far that was moved.
 */
export function keepTouch(view: View, { isHolding, drop }: Holder): () => void {
  const element = view as unknown as HTMLElement;
  const watch = new AbortController();
  const { signal } = watch;
  let wasHolding = false;

  const keep = (event: Event) => {
    if (!isHolding()) return;
    event.preventDefault();
    // A list that is pulled is read again.
    event.stopPropagation();
  };
  const listening = { signal, capture: true, passive: false };
  // Once the list draws other rows, only the touched row itself, which is gone, hears of the moves.
  const keepFromRow = ({ target }: TouchEvent) =>
    target?.addEventListener('touchmove', keep, listening);
  // The gesture only knows where the last move was, which a busy browser may have left out.
  const letGo = ({ clientX, clientY }: PointerEvent) => {
    wasHolding = isHolding();
    if (wasHolding) drop(clientX, clientY);
  };
  const swallow = (event: MouseEvent) => {
    if (wasHolding) event.stopPropagation();
    wasHolding = false;
  };
  element.addEventListener('touchstart', keepFromRow, { signal, passive: true });
  element.addEventListener('touchmove', keep, listening);
  element.addEventListener('mousemove', keep, listening);
  window.addEventListener('pointerup', letGo, { signal, capture: true });
  element.addEventListener('click', swallow, { signal, capture: true });
  return () => watch.abort();
}
