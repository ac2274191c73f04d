import type { View } from 'react-native';

type Holder = {
  isHolding: () => boolean;
  /** Called when the dragged item is released, with window coordinates. */
  drop: (x: number, y: number) => void;
};

/**
 * Keeps the browser from interfering with a drag. Unless the move events are prevented, it scrolls
 * on a vertical move and cancels the gesture. It also counts press and release as a click, however
 * far the item was dragged.
 */
export function keepTouch(view: View, { isHolding, drop }: Holder): () => void {
  const element = view as unknown as HTMLElement;
  const watch = new AbortController();
  const { signal } = watch;
  let wasHolding = false;

  const keep = (event: Event) => {
    if (!isHolding()) return;
    event.preventDefault();
    // Keeps the drag from triggering pull-to-refresh.
    event.stopPropagation();
  };
  const listening = { signal, capture: true, passive: false };
  // If the list unmounts the touched row, only that detached row still receives the move events.
  const keepFromRow = ({ target }: TouchEvent) =>
    target?.addEventListener('touchmove', keep, listening);
  // The gesture only knows the last move event, and a busy browser may have skipped some.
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
