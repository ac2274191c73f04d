import { use } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  Text,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

type Props = {
  title: string;
  /** The label for screen readers, if the title alone isn't clear enough. */
  label?: string;
  onPress: () => void;
  /**
   * `primary` is for the main action of a screen, `danger` for a destructive one, `secondary` for
   * others.
   */
  kind?: 'primary' | 'secondary' | 'danger';
  icon?: IconName;
  /** Shows a spinner in place of the icon, and disables the button. */
  busy?: boolean;
  disabled?: boolean;
  /** Makes the button smaller, to fit several side by side or one into a list row. */
  compact?: boolean;
  /** Makes the button larger, so that it can be pressed with work gloves. */
  large?: boolean;
  style?: StyleProp<ViewStyle>;
};

const INK = { primary: colors.onBrand, secondary: colors.text, danger: colors.danger };

/** The standard button. Inside a form, it is disabled while the form is saving. */
export function Button(props: Props) {
  const { title, label, onPress, kind = 'primary', icon, busy = false, style } = props;
  const { compact, large } = props;
  const disabled = use(SavingContext) || props.disabled;
  const resting = busy || disabled;
  const ink = INK[kind];
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      aria-disabled={resting}
      disabled={resting}
      hitSlop={compact ? 4 : undefined}
      style={({ pressed }) => [
        styles.button,
        kind === 'primary' && styles.primary,
        compact && styles.compact,
        large && styles.large,
        pressed && uiStyles.pressed,
        disabled && !busy && styles.off,
        style,
      ]}
      // Don't pass on the press event: callbacks such as `refetch` would take it for their first
      // argument.
      onPress={() => onPress()}
    >
      {busy ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        icon && <Icon name={icon} size={compact ? 15 : 18} color={ink} />
      )}
      <Text
        style={[
          styles.title,
          compact && styles.smallTitle,
          large && styles.largeTitle,
          { color: ink },
        ]}
        numberOfLines={2}
      >
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    maxWidth: '100%',
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    paddingVertical: 6,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.border,
  },
  primary: { borderColor: colors.brand, backgroundColor: colors.brand },
  compact: { gap: 6, minHeight: 36, paddingHorizontal: spacing.md, borderRadius: radius.sm },
  large: { minHeight: 72, borderRadius: radius.lg },
  off: { opacity: 0.5 },
  title: {
    flexShrink: 1,
    textAlign: 'center',
    fontFamily: fonts.medium,
    fontSize: 15,
    lineHeight: 22,
  },
  smallTitle: { fontSize: 13, lineHeight: 19 },
  largeTitle: { fontSize: 19, lineHeight: 28 },
});
