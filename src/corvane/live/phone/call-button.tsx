/*
 * Draws a round icon button with an optional text below it. The caller holds all state: the button
 * only turns `on`, `turned` and `disabled` into styles and accessibility attributes.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

type Props = {
  icon: IconName;
  /** The text below the button. Omit if the icon explains itself. */
  label?: string;
  /**
   * What a screen reader says. Defaults to `label`, so a button without a label needs it to have a
   * name.
   */
  spokenLabel?: string;
  color?: string;
  /**
   * Whether the button's setting, such as mute, is on. The button is then white with a dark icon.
   */
  on?: boolean;
  /**
   * The circle's diameter. The icon takes 42% of it, about 27 at the default 64.
   */
  size?: number;
  /**
   * Rotates the icon by 135 degrees, but not the button.
   */
  turned?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

export function CallButton({
  icon,
  label,
  spokenLabel = label,
  color = colors.surface4,
  on,
  size = 64,
  turned,
  disabled,
  onPress,
}: Props) {
  // Later styles win: `on` replaces `color` with white, and `off` overrides the opacity of
  // `pressed`. The visible label is hidden from screen readers because the button already speaks
  // it.
  return (
    <View style={styles.column}>
      <Pressable
        role="button"
        aria-label={spokenLabel}
        aria-selected={on}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => [
          styles.circle,
          { width: size, height: size, borderRadius: size / 2, backgroundColor: color },
          on && styles.on,
          pressed && styles.pressed,
          disabled && styles.off,
        ]}
      >
        <Icon
          name={icon}
          size={size * 0.42}
          color={on ? '#08080A' : colors.text}
          style={turned && styles.turned}
        />
      </Pressable>
      {!!label && (
        <Text style={styles.label} aria-hidden>
          {label}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: spacing.sm, minWidth: 76 },
  circle: { alignItems: 'center', justifyContent: 'center' },
  on: { backgroundColor: '#FFFFFF' },
  pressed: { opacity: 0.7 },
  off: { opacity: 0.4 },
  turned: { transform: [{ rotate: '135deg' }] },
  label: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 19, color: colors.textSecondary },
});
