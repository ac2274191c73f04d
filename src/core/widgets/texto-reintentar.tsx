import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, Text } from 'react-native';

import type { Tema } from '@/core/theme/temas';
import { useThemeStyles } from '@/core/theme/theme-provider';

import { useOneAtATime } from './use-one-at-a-time';

type Props = {
  /** It says what failed and that a tap tries again. */
  texto: string;
  /** While the promise it returns is pending, a spinner shows. */
  onReintentar: () => Promise<unknown>;
};

/** One tappable line in place of a part of a screen that could not be loaded. */
export function TextoReintentar({ texto, onReintentar }: Props) {
  const { C, st } = useThemeStyles(styles);
  const { busy: leyendo, run } = useOneAtATime();
  return (
    <Pressable
      role="button"
      aria-live="polite"
      aria-busy={leyendo}
      disabled={leyendo}
      onPress={() => run(onReintentar)}
      style={({ pressed }) => [st.line, pressed && st.pressed]}
    >
      {leyendo ? (
        <ActivityIndicator size="small" color={C.accent} />
      ) : (
        <Ionicons name="refresh" size={20} color={C.accent} aria-hidden />
      )}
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
