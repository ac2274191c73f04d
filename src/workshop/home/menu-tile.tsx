/*
 * Draws one tile of a menu with three columns: an icon in a rounded box above a label, all of it
 * pressable. The theme decides the colours. The two original themes fill the box with the caller's
 * colour and draw the icon in white, and the others use the accent colour and the icon colour that
 * goes with it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { useThemeStyles } from '@/core/theme/theme-provider';
import { TEMAS, type Tema } from '@/core/theme/themes';
import type { IconName } from '@/core/ui/icon-name';

type Props = {
  label: string;
  icon: IconName;
  /** The tile's colour in the original themes. In the others, all tiles have the accent colour. */
  color: string;
  onPress: () => void;
};

export function MenuTile({ label, icon, color, onPress }: Props) {
  const { C, st } = useThemeStyles(styles);
  // Compares the objects themselves and not their colours, so it relies on the provider handing
  // out the very entries of `TEMAS`. A copy of an original theme would count as one of the others.
  const isColorful = C === TEMAS.original || C === TEMAS.original_light;
  return (
    <Pressable
      role="button"
      aria-label={label}
      style={({ pressed }) => [st.tile, pressed && st.pressed]}
      onPress={onPress}
    >
      <View style={[st.icon, isColorful && { backgroundColor: color }]}>
        <Ionicons name={icon} size={28} color={isColorful ? '#FFFFFF' : C.onAccent} />
      </View>
      {/* Limits the system's font scaling: the labels of three tiles have to fit side by side. */}
      <FittedText style={st.label} maxFontSizeMultiplier={1.4}>
        {label}
      </FittedText>
    </Pressable>
  );
}

/**
 * Three tiles take up 99.99% of a wrapping row. At 33.34% they would need 100.02%, and the third
 * would drop to the next line. For the same reason the space between columns is padding inside the
 * tile, as a column gap in the row would add to the width.
 */
const styles = (C: Tema) =>
  ({
    tile: {
      width: '33.33%',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 4,
      paddingVertical: 10,
    },
    pressed: { opacity: 0.5 },
    icon: {
      width: 60,
      height: 60,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 16,
      backgroundColor: C.accent,
    },
    label: {
      alignSelf: 'stretch',
      fontSize: 13,
      lineHeight: 19,
      fontWeight: '500',
      textAlign: 'center',
      color: C.text,
    },
  }) as const;
