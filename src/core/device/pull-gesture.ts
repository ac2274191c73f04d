/** How far the mouse must move before a press counts as a drag, in px. */
const MOUSE_SLOP = 8;

/** Elements that handle drags themselves. Pull-to-refresh never starts on them. */
const OWN_DRAG = 'input, textarea, select, [contenteditable="true"], [draggable="true"]';

type Press = { x: number; y: number; target: Element };

/**
 * Detects pull-to-refresh gestures on an element: a downward drag, by touch or mouse, while its
 * scroll view is at the top. An inverted list is pulled upward. Returns a function that stops
 * watching.
 */
export function watchPulls(
  element: HTMLElement,
  on: {
    /** Whether pull-to-refresh may begin. False while a list item is being dragged, for example. */
    isFree: () => boolean;
    pull: (distance: number) => void;
    release: (distance: number) => void;
  },
  isUpsideDown = false,
): () => void {
  let press: Press | null = null;
  let pulled: number | null = null;

  const begin = (target: EventTarget | null, x: number, y: number) => {
    if (!(target instanceof Element) || target.closest(OWN_DRAG)) return;
    press = { x, y, target };
  };
  /** Handles a movement. Returns true while it counts as pull-to-refresh. */
  const move = (x: number, y: number): boolean => {
    if (!press) return false;
    const down = isUpsideDown ? press.y - y : y - press.y;
    if (pulled === null) {
      const isPull = down > Math.abs(x - press.x) && on.isFree() && isAtTop(press.target, element);
      if (!isPull) {
        press = null;
        return false;
      }
    }
    pulled = Math.max(0, down);
    on.pull(pulled);
    return true;
  };
  const end = (): boolean => {
    const distance = pulled;
    press = null;
    pulled = null;
    if (distance !== null) on.release(distance);
    return distance !== null;
  };
  const abandon = () => {
    if (pulled !== null) on.release(0);
    press = null;
    pulled = null;
  };

  const watch = new AbortController();
  const { signal } = watch;
  const touchMove = (event: TouchEvent) => {
    const [touch] = event.touches;
    // Keep the browser from also scrolling during a pull.
    if (touch && move(touch.clientX, touch.clientY)) event.preventDefault();
  };
  element.addEventListener(
    'touchstart',
    ({ target, touches }) => {
      if (touches.length > 1) abandon();
      else begin(target, touches[0]!.clientX, touches[0]!.clientY);
    },
    { signal, passive: true },
  );
  element.addEventListener('touchmove', touchMove, { signal, passive: false });
  element.addEventListener('touchend', end, { signal });
  element.addEventListener('touchcancel', abandon, { signal });

  element.addEventListener(
    'mousedown',
    (event) => {
      if (event.button === 0) begin(event.target, event.clientX, event.clientY);
    },
    { signal },
  );
  window.addEventListener(
    'mousemove',
    (event) => {
      if (!press || (pulled === null && distanceOf(event, press) < MOUSE_SLOP)) return;
      if (move(event.clientX, event.clientY)) window.getSelection()?.removeAllRanges();
    },
    { signal },
  );
  window.addEventListener(
    'mouseup',
    () => {
      if (end()) swallowClick();
    },
    { signal },
  );
  return () => watch.abort();
}

const distanceOf = (event: MouseEvent, press: Press) =>
  Math.hypot(event.clientX - press.x, event.clientY - press.y);

function isAtTop(target: Element, within: HTMLElement): boolean {
  for (let at: Element | null = target; at && at !== within; at = at.parentElement) {
    if (at.scrollTop > 0) return false;
  }
  return true;
}

/** Suppresses the click that the browser fires after a mouse drag. */
function swallowClick() {
  const swallow = (event: MouseEvent) => event.stopPropagation();
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
}
