import { Pressable, StyleSheet } from 'react-native';

import { Icon, type IconName } from '@/corvane/icons/icon';
import { colors } from '@/corvane/theme/tokens';

import { uiStyles } from './styles';

type Props = {
  icon: IconName;
  /** What a screen reader calls it. */
  label: string;
  onPress: () => void;
  /** For the screen's main action: a filled circle. */
  filled?: boolean;
  disabled?: boolean;
};

/** A round button for the right side of a header. */
export function IconButton({ icon, label, onPress, filled = false, disabled = false }: Props) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={4}
      style={({ pressed }) => [
        styles.button,
        filled && styles.filled,
        pressed && uiStyles.pressed,
        disabled && styles.off,
      ]}
      onPress={onPress}
    >
      <Icon name={icon} size={20} color={filled ? colors.onBrand : colors.text} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.border,
  },
  filled: { borderColor: colors.brand, backgroundColor: colors.brand },
  off: { opacity: 0.5 },
});
