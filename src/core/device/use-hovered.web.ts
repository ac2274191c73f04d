/*
 * Listens to the DOM's pointer events on a view and keeps the result as state, which starts as
 * false and returns to false when the pointer leaves.
 */
import { useEffect, useState, type RefObject } from 'react';
import type { View } from 'react-native';

export function useHovered(view: RefObject<View | null>): boolean | null {
  const [hovered, setHovered] = useState(false);
  useEffect(() => {
    // The ref must already be filled when this effect runs, since there is no null check.
    const element = view.current as unknown as HTMLElement;
    // A touch fires `pointerenter` too, but isn't a hover.
    const enter = ({ pointerType }: PointerEvent) => setHovered(pointerType === 'mouse');
    const leave = () => setHovered(false);
    element.addEventListener('pointerenter', enter);
    element.addEventListener('pointerleave', leave);
    return () => {
      element.removeEventListener('pointerenter', enter);
      element.removeEventListener('pointerleave', leave);
    };
  }, [view]);
  return hovered;
}
