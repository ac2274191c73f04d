/*
 * Renders a tappable strip with a line of text and, optionally, an icon. The caller owns the busy
 * state: while it is set, a spinner takes the icon's place and taps are disabled, so the action
 * can't be started twice from here.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, Text } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import type { IconName } from '@/core/ui/icon-name';

/**
 * Without `icon`, the text stands alone, but a busy notice shows the spinner even then.
 */
type Props = { text: string; icon?: IconName; busy?: boolean; onPress: () => void };

/** A notice at the top of the workshop's home. A tap runs its action, such as a retry. */
export function HomeNotice({ text, icon, busy = false, onPress }: Props) {
  const { C, st } = useThemeStyles(styles);
  // `aria-live="polite"` lets Android's screen reader announce the notice without interrupting
  // what it is reading.
  return (
    <Pressable
      role="button"
      aria-live="polite"
      aria-busy={busy}
      disabled={busy}
      style={({ pressed }) => [st.notice, pressed && st.pressed]}
      onPress={onPress}
    >
      {busy ? (
        <ActivityIndicator size={20} color={C.accent} />
      ) : (
        icon && <Ionicons name={icon} size={20} color={C.accent} aria-hidden />
      )}
      <Text style={st.text}>{text}</Text>
    </Pressable>
  );
}

/**
 * A minimum height instead of a fixed one lets the strip grow when a long text wraps onto a second
 * line.
 */
const styles = (C: Tema) =>
  ({
    notice: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight: 48,
      marginTop: 8,
      paddingHorizontal: 14,
      paddingVertical: 10,
      borderRadius: 14,
      backgroundColor: C.accentSoft,
    },
    pressed: { opacity: 0.6 },
    text: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: '600', color: C.text },
  }) as const;
