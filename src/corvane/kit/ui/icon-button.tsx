import { use } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

type Props = {
  icon: IconName;
  /** The button's label for screen readers. */
  label: string;
  onPress: () => void;
  /** Draws a circle around the icon, for the main action in a screen's header. */
  circled?: boolean;
  /** Draws the icon on a filled circle, for the main action of a list row. */
  filled?: boolean;
  /** Aligns the icon, instead of the edge of its touch area, with the page's right margin. */
  atEdge?: boolean;
  color?: string;
  busy?: boolean;
  disabled?: boolean;
};

/** A button that has only an icon. For a button over a picture, use `GlassCircleButton`. */
export function IconButton(props: Props) {
  const { icon, label, onPress, circled = false, filled = false, busy = false } = props;
  const { color = filled ? colors.onBrand : colors.text } = props;
  const disabled = use(SavingContext) || props.disabled;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      disabled={busy || disabled}
      hitSlop={4}
      style={({ pressed }) => [
        styles.button,
        circled && styles.circle,
        filled && styles.disc,
        props.atEdge && styles.atEdge,
        pressed && uiStyles.pressed,
        disabled && !busy && styles.off,
      ]}
      onPress={() => onPress()}
    >
      {busy ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <Icon name={icon} size={22} color={color} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  circle: {
    borderRadius: 20,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  disc: { borderRadius: 20, backgroundColor: colors.brand },
  atEdge: { marginRight: -9 },
  off: { opacity: 0.4 },
});
