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
  /** The screen reader's label, where the title alone says too little. */
  label?: string;
  onPress: () => void;
  /** What the button is to the screen: its one main action, another way, or a loss. */
  kind?: 'primary' | 'secondary' | 'danger';
  icon?: IconName;
  /** Shows a spinner in place of the icon, and disables the button. */
  busy?: boolean;
  disabled?: boolean;
  /** Where several stand in a row, or one in a row of a list. */
  compact?: boolean;
  /** For what is pressed at work, with gloves on. */
  large?: boolean;
  style?: StyleProp<ViewStyle>;
};

const INK = { primary: colors.onBrand, secondary: colors.text, danger: colors.danger };

/** Disabled, like the fields, while its form is saving. */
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
      // Without the press event, which callbacks such as `refetch` would take for an argument.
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
