/*
 * Places a button in the top right corner of its parent and opens a menu of actions from it.
 * `useAnchoredMenu` gets a callback that turns the button's box and the window's size into the
 * menu's position. The resulting `place` is null while the menu is closed, which also drives
 * `aria-expanded`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { AnchoredMenu, useAnchoredMenu, type ControlBox, type WindowSize } from './anchored-menu';

type Props = {
  /** The button's label for screen readers. */
  etiqueta: string;
  /** The menu's options. Each needs a different text. */
  opciones: { texto: string; onPress: () => void }[];
  disabled?: boolean;
  /**
   * Whether the button lies on a picture. If so, the icon is white with a dark shadow, to be
   * readable on light and dark pictures; otherwise it has the theme's text colour.
   */
  sobreFoto?: boolean;
};

/** The "…" button in the corner of a cover picture, with its menu. */
export function MenuPortada({ etiqueta, opciones, disabled = false, sobreFoto = true }: Props) {
  const { C, st } = useThemeStyles(styles);
  // The number of options is passed along because the menu's height is calculated from it, not
  // measured.
  const { control, place, open, close } = useAnchoredMenu((button, window) =>
    placeUnder(button, window, opciones.length),
  );

  return (
    <>
      <Pressable
        ref={control}
        style={st.corner}
        role="button"
        aria-label={etiqueta}
        aria-expanded={place !== null}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={open}
      >
        <Ionicons
          name="ellipsis-horizontal"
          size={24}
          color={sobreFoto ? '#FFFFFF' : C.text}
          style={[sobreFoto && st.overPhoto, disabled && st.off]}
        />
      </Pressable>
      <AnchoredMenu place={place} onClose={close}>
        <View role="menu" aria-label={etiqueta}>
          {opciones.map(({ texto, onPress }) => (
            <Pressable
              key={texto}
              role="menuitem"
              style={({ pressed }) => [st.option, pressed && st.pressed]}
              onPress={() => {
                // Closing comes first, so that the menu is already dismissed when the action opens
                // something else.
                close();
                onPress();
              }}
            >
              <Text style={st.optionText}>{texto}</Text>
            </Pressable>
          ))}
        </View>
      </AnchoredMenu>
    </>
  );
}

/** Positions the menu below the button, aligned with its right edge and inside the window. */
function placeUnder(button: ControlBox, window: WindowSize, options: number) {
  // Example: a window of 390 by 800, a button of 44 by 44 at x 340, y 50, and 3 options. The width
  // is 244, and `lowest` is 800 - 178 = 622, so `top` is 98. Aligned right edges would put `left`
  // at 140, but the limit is 134, which leaves 12 free at the side. The outer `Math.max` wins in a
  // small window: `top` and `left` never fall below 12.
  const width = Math.min(244, window.width - 24);
  const lowest = window.height - (options * 48 + 34);
  return {
    width,
    top: Math.max(12, Math.min(button.y + button.height + 4, lowest)),
    left: Math.max(12, Math.min(button.x + button.width - width, window.width - width - 12)),
  };
}

const styles = (C: Tema) =>
  ({
    corner: {
      position: 'absolute',
      top: 4,
      right: 6,
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
    },
    overPhoto: {
      textShadowColor: 'rgba(0, 0, 0, 0.75)',
      textShadowOffset: { width: 0, height: 1 },
      textShadowRadius: 4,
    },
    off: { opacity: 0.5 },
    option: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8 },
    pressed: { backgroundColor: C.accentSoft },
    optionText: { fontSize: 16, color: C.text },
  }) as const;
