import { useEffect, useRef, useState, type PropsWithChildren } from 'react';
import { Dimensions, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { Backdrop } from './backdrop';
import { Layer } from './layer';

/** The position and size of a control in the window. */
export type ControlBox = { x: number; y: number; width: number; height: number };
export type WindowSize = { width: number; height: number };
export type MenuPlace = { top: number; left: number; width: number; maxHeight?: number };

/**
 * Opens a menu next to a control, which gets `control` as its ref. `placeFor` computes the menu's
 * position. Resizing the window closes the menu.
 */
export function useAnchoredMenu(placeFor: (control: ControlBox, window: WindowSize) => MenuPlace) {
  const control = useRef<View>(null);
  const [place, setPlace] = useState<MenuPlace | null>(null);
  const isOpen = place !== null;

  useEffect(() => {
    if (!isOpen) return;
    const watching = Dimensions.addEventListener('change', () => setPlace(null));
    return () => watching.remove();
  }, [isOpen]);

  return {
    control,
    place,
    open: () =>
      control.current?.measureInWindow((x, y, width, height) =>
        setPlace(placeFor({ x, y, width, height }, Dimensions.get('window'))),
      ),
    close: () => setPlace(null),
  };
}

type Props = PropsWithChildren<{ place: MenuPlace | null; onClose: () => void }>;

/** A menu above the whole screen. Closed by a tap outside or by Back. */
export function AnchoredMenu({ place, onClose, children }: Props) {
  const { st } = useThemeStyles(styles);
  if (!place) return null;
  return (
    <Layer onClose={onClose}>
      <Backdrop label="Cerrar menú" onPress={onClose} />
      <View style={[st.panel, place]}>{children}</View>
    </Layer>
  );
}

const styles = (C: Tema) =>
  ({
    panel: {
      position: 'absolute',
      overflow: 'hidden',
      borderRadius: 14,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
      boxShadow: '0 8px 24px rgba(0, 0, 0, 0.3)',
    },
  }) as const;
