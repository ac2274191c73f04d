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
  // Listen on the touched row as well: if the list unmounts it during the drag, the move events
  // only reach that detached row.
  const keepFromRow = ({ target }: TouchEvent) =>
    target?.addEventListener('touchmove', keep, listening);
  // Take the drop position from this event: a busy browser may have skipped the last move events.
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
