import type { ControlBox, MenuPlace, WindowSize } from '@/core/ui/anchored-menu';

const MARGIN = 12;

/**
 * Places a menu below its button if there is room, otherwise above it, and always inside the
 * window.
 */
export function selectorPlace(button: ControlBox, window: WindowSize, options: number): MenuPlace {
  const width = Math.min(Math.max(button.width, 160), window.width - 2 * MARGIN);
  const height = 48 * options + 10;
  const below = button.y + button.height;
  const top = below + height + 8 < window.height ? below + 4 : button.y - height - 4;
  return {
    width,
    top: Math.max(MARGIN, top),
    left: Math.max(MARGIN, Math.min(button.x, window.width - width - MARGIN)),
  };
}
