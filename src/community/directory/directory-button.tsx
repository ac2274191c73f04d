/*
 * Draws a bordered button with an icon and one line of text, and swaps the icon for a spinner
 * while its caller reports work in progress. It keeps no state of its own: `busy` comes from the
 * caller, and the theme's colours reach it through the `styles` function at the end.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { ActivityIndicator, Pressable, Text } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = {
  icon: ComponentProps<typeof Ionicons>['name'];
  text: string;
  onPress: () => void;
  /**
   * While true, presses are ignored too, so a second tap can't start the same work again. The text
   * stays beside the spinner, so the button keeps its name for screen readers.
   */
  busy?: boolean;
};

/** One of the buttons above the directory's list. */
export function DirectoryButton({ icon, text, onPress, busy = false }: Props) {
  const { C, st } = useThemeStyles(styles);
  return (
    <Pressable
      role="button"
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [st.button, pressed && st.pressed]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={C.accent} />
      ) : (
        <Ionicons name={icon} size={18} color={C.accent} aria-hidden />
      )}
      <Text style={st.text} numberOfLines={1}>
        {text}
      </Text>
    </Pressable>
  );
}

/**
 * `as const` keeps values such as `'row'` as literals. Widened to `string`, they wouldn't fit
 * React Native's style types.
 */
const styles = (C: Tema) =>
  ({
    // The longer text gets more of the row.
    button: {
      flexGrow: 1,
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 44,
      paddingHorizontal: 12,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
    },
    pressed: { backgroundColor: C.accentSoft },
    text: { flexShrink: 1, fontSize: 14, fontWeight: '600', color: C.text },
  }) as const;
