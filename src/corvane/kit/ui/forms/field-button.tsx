import { use, type ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from '../styles';
import { boxStyles } from './box-style';

type Props = {
  /** The field's label for screen readers. */
  label?: string;
  /** The chosen value's text. Without it the placeholder shows. */
  text?: string | null;
  placeholder: string;
  icon?: IconName;
  /** The colour of a dot before the text. */
  color?: string;
  /** A picture before the text, such as an avatar. */
  picture?: ReactNode;
  disabled?: boolean;
  onPress: () => void;
  /** Adds a button that clears the value. */
  onClear?: () => void;
};

/** A field that opens a picker instead of taking text. Wrap it in a `FormField`. */
export function FieldButton(props: Props) {
  const { label, text, placeholder, icon, color, picture, disabled = false, onClear } = props;
  const resting = use(SavingContext) || disabled;
  const shown = text || placeholder;
  const clears = !!text && !!onClear;
  const field = (
    <Pressable
      role="button"
      aria-label={label ? `${label}: ${shown}` : shown}
      disabled={resting}
      style={({ pressed }) => [
        boxStyles.box,
        styles.row,
        clears && styles.clearable,
        pressed && uiStyles.pressed,
        resting && boxStyles.saving,
      ]}
      onPress={() => {
        // Hide the keyboard, which would cover the picker.
        Keyboard.dismiss();
        props.onPress();
      }}
    >
      {icon && <Icon name={icon} size={18} color={colors.textMuted} />}
      {picture}
      {color && <View style={[styles.dot, { backgroundColor: color }]} />}
      <Text style={[boxStyles.text, styles.text, !text && styles.placeholder]} numberOfLines={1}>
        {shown}
      </Text>
      {!clears && <Icon name="chevron-down" size={16} color={colors.textMuted} />}
    </Pressable>
  );
  if (!clears) return field;
  return (
    <View>
      {field}
      <Pressable
        role="button"
        aria-label={`Clear ${text}`}
        disabled={resting}
        style={styles.clear}
        onPress={onClear}
      >
        <Icon name="close-circle" size={18} color={colors.textMuted} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  // The text overlaps the chevron icon's empty margin, so that a time fits into a field of half the
  // width of a narrow phone.
  text: { flex: 1, marginRight: -spacing.xs },
  clearable: { paddingRight: 44 },
  clear: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  placeholder: { color: colors.placeholder },
});
