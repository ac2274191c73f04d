/*
 * Draws an image icon and a short caption, centred on a soft background in the theme's colours.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

/** The placeholder for a missing product photo. Fills its container. */
export function SinFoto({ size = 34 }: { size?: number }) {
  // The caption follows the icon's size: above 30 it uses 14-point text, so the default of 34
  // does, while 30 itself keeps 11.
  const { C, st } = useThemeStyles(styles);
  return (
    <View style={st.ground}>
      <Ionicons name="image-outline" size={size} color={C.muted} aria-hidden />
      <Text style={[st.text, size > 30 && st.large]}>Sin foto</Text>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    ground: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 4,
      backgroundColor: C.accentSoft,
    },
    text: { fontSize: 11, color: C.muted },
    large: { fontSize: 14 },
  }) as const;
