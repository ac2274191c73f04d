import type { ControlBox, MenuPlace, WindowSize } from '@/core/ui/anchored-menu';

/** Positions the space menu under its button, within the window. */
export function menuPlace({ x, y, height }: ControlBox, window: WindowSize): MenuPlace {
  const width = Math.min(window.width - 32, 360);
  const left = Math.max(16, Math.min(x, window.width - width - 16));
  const top = Math.min(y + height + 8, Math.max(16, window.height - 360));
  return { top, left, width, maxHeight: window.height - top - 24 };
}
