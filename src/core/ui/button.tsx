/*
 * Draws a pressable with a title, an optional icon and a spinner while it is busy. `kind` picks
 * the fill and the ink, and `OnCard` and `SavingContext`, read from the surrounding views, adjust
 * the fill and disable the button. The style array is layered: each later entry overrides the
 * earlier ones, and the caller's `style` comes last.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { use } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import { dangerColor, type Tema } from '@/core/theme/themes';

import type { IconName } from './icon-name';
import { OnCard } from './on-card';
import { SavingContext } from './saving-context';

type Props = {
  title: string;
  onPress: () => void;
  /**
   * The button's role: the screen's main action, an alternative, a small extra, or a destructive
   * action.
   */
  kind?: 'primary' | 'secondary' | 'quiet' | 'danger';
  /**
   * Drawn before the title. While the button is busy, the spinner takes its place.
   */
  icon?: IconName;
  /** Shows a spinner and disables the button, which keeps its size. */
  busy?: boolean;
  disabled?: boolean;
  /** A smaller button, for bars and rows. */
  small?: boolean;
  /** The label for screen readers, if the title alone is unclear. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * A text button. Shows `title` as given, so pass it in the user's language. Disabled while the
 * surrounding form is being saved.
 */
export function Button(props: Props) {
  const { title, onPress, kind = 'primary', icon, small = false, label = title, style } = props;
  const { busy = false, disabled = false } = props;
  const { C, st } = useThemeStyles(styles);
  // `off` and `busy` both block presses, but they stay separate because only `off` without `busy`
  // dims the button. A busy button in a form that is being saved therefore keeps its full opacity,
  // and its spinner stays easy to see.
  const off = use(SavingContext) || disabled;
  // A card has the same background, `C.card`, as a plain button, so on a card the button switches
  // to `C.bg` to stand out. A primary button keeps its accent fill, since `st.primary` comes later
  // in the style array.
  const onCard = use(OnCard);
  const color = { primary: C.onAccent, secondary: C.text, quiet: C.accent, danger: dangerColor(C) };
  const ink = color[kind];
  // The icon and the spinner that replaces it share this size, so the width doesn't change.
  // Without an icon, the title turns transparent but still takes up its space, and the spinner is
  // laid over it.
  const iconSize = small ? 18 : 20;

  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      disabled={busy || off}
      hitSlop={small ? 4 : undefined}
      style={({ pressed }) => [
        kind === 'quiet' ? st.quiet : [st.button, onCard && st.onCard],
        kind === 'primary' && st.primary,
        small && st.small,
        pressed && st.pressed,
        off && !busy && st.off,
        style,
      ]}
      onPress={() => onPress()}
    >
      {icon &&
        (busy ? (
          <ActivityIndicator size={iconSize} color={ink} />
        ) : (
          <Ionicons
            name={icon}
            size={iconSize}
            color={kind === 'secondary' ? C.accent : ink}
            aria-hidden
          />
        ))}
      <Text
        style={[st.text, small && st.smallText, { color: ink }, busy && !icon && st.hidden]}
        numberOfLines={2}
      >
        {title}
      </Text>
      {busy && !icon && (
        <View style={st.spinner}>
          <ActivityIndicator size="small" color={ink} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * `small` has to follow `button` and `quiet` in the style array, because it lowers their minimum
 * height of 48 or 44 to 36. The `hitSlop` of 4 on each side brings the touch height back to 44.
 */
const styles = (C: Tema) =>
  ({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 48,
      paddingHorizontal: 16,
      paddingVertical: 6,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    onCard: { backgroundColor: C.bg },
    primary: { borderColor: C.accent, backgroundColor: C.accent },
    quiet: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      minHeight: 44,
    },
    small: { gap: 4, minHeight: 36, paddingHorizontal: 12 },
    pressed: { opacity: 0.6 },
    off: { opacity: 0.5 },
    text: { flexShrink: 1, fontSize: 15, lineHeight: 20, fontWeight: '600', textAlign: 'center' },
    smallText: { fontSize: 14, lineHeight: 18, fontWeight: '600' },
    hidden: { opacity: 0 },
    spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  }) as const;
