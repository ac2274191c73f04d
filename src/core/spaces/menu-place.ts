import type { ControlBox, MenuPlace, WindowSize } from '@/core/ui/anchored-menu';

/** Under its trigger, but never outside the window. */
export function lugarDelMenu({ x, y, height }: ControlBox, ventana: WindowSize): MenuPlace {
  const width = Math.min(ventana.width - 32, 360);
  const left = Math.max(16, Math.min(x, ventana.width - width - 16));
  const top = Math.min(y + height + 8, Math.max(16, ventana.height - 360));
  return { top, left, width, maxHeight: ventana.height - top - 24 };
}
