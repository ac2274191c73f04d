import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, Text } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { useOneAtATime } from './use-one-at-a-time';

type Props = {
  /** The text. It should say what failed, and that a tap retries. */
  text: string;
  /** Lays icon and text out in one line, for use next to loaded data. */
  inLine?: boolean;
  /** Called on a tap. A spinner shows until the returned promise settles. */
  onRetry: () => Promise<unknown>;
};

/** A tappable text in place of data that failed to load. */
export function RetryText({ text, inLine = false, onRetry }: Props) {
  const { C, st } = useThemeStyles(styles);
  const { busy: reading, run } = useOneAtATime();
  return (
    <Pressable
      role="button"
      aria-live="polite"
      aria-busy={reading}
      disabled={reading}
      onPress={() => run(onRetry)}
      style={({ pressed }) => [st.retry, inLine && st.inLine, pressed && st.pressed]}
    >
      {reading ? (
        <ActivityIndicator size={24} color={C.accent} />
      ) : (
        <Ionicons name="refresh" size={24} color={C.accent} aria-hidden />
      )}
      <Text style={st.text}>{text}</Text>
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    retry: { alignItems: 'center', gap: 8, paddingHorizontal: 32, paddingVertical: 24 },
    inLine: { flexDirection: 'row', justifyContent: 'center', minHeight: 48, paddingVertical: 8 },
    pressed: { opacity: 0.6 },
    text: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: C.text },
  }) as const;
