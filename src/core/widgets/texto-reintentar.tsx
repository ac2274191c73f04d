import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, Text } from 'react-native';

import type { Tema } from '@/core/theme/temas';
import { useThemeStyles } from '@/core/theme/theme-provider';

type Props = {
  /** It says what failed and that a tap tries again. */
  texto: string;
  onReintentar: () => unknown;
};

/** One tappable line in place of a part of a screen that could not be loaded. */
export function TextoReintentar({ texto, onReintentar }: Props) {
  const { C, st } = useThemeStyles(styles);
  return (
    <Pressable
      role="button"
      onPress={() => void onReintentar()}
      style={({ pressed }) => [st.line, pressed && st.pressed]}
    >
      <Ionicons name="refresh" size={18} color={C.accent} aria-hidden />
      <Text style={st.text}>{texto}</Text>
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 48,
      paddingHorizontal: 16,
      paddingVertical: 12,
    },
    pressed: { opacity: 0.6 },
    text: { flexShrink: 1, fontSize: 15, lineHeight: 21, color: C.text },
  }) as const;
