/*
 * Shows one line of text on a rounded background, in the theme's accent colours unless the caller
 * passes others.
 */
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

/**
 * `fondo` fills the background and `texto` colours the letters. Both are required, so a caller
 * can't replace one and leave the theme's colour for the other.
 */
export type ChipColors = { fondo: string; texto: string };

type Props = { text: string; colors?: ChipColors; style?: StyleProp<ViewStyle> };

/** A short text on a coloured background, such as an order's status in the user's language. */
export function Chip({ text, colors, style }: Props) {
  const { st } = useThemeStyles(styles);
  return (
    <View style={[st.chip, colors && { backgroundColor: colors.fondo }, style]}>
      <Text style={[st.text, colors && { color: colors.texto }]} numberOfLines={1}>
        {text}
      </Text>
    </View>
  );
}

/**
 * `alignSelf` keeps the chip as narrow as its text in a column that would otherwise stretch it.
 */
const styles = (C: Tema) =>
  ({
    chip: {
      alignSelf: 'flex-start',
      paddingHorizontal: 8,
      paddingVertical: 3,
      borderRadius: 5,
      backgroundColor: C.accentSoft,
    },
    text: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: C.accent },
  }) as const;
