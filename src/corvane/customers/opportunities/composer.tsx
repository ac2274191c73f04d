/*
 * Draws an entry bar: a text field with a square button at its end. The text lives with the
 * caller, so each edit goes out through `onChange` and comes back as `value`. The keyboard's
 * submit key and the button both end in `onSubmit`, which receives no text, so the caller has to
 * use its own copy. The button is also exported by itself for forms that lay out their own fields.
 */
import { Pressable, StyleSheet, TextInput, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { boxStyles } from '@/corvane/kit/ui/forms/box-style';
import { uiStyles } from '@/corvane/kit/ui/styles';

type Props = {
  value: string;
  onChange: (text: string) => void;
  placeholder: string;
  onSubmit: () => void;
  busy?: boolean;
  icon?: IconName;
};

/** A text field whose content is added to the list below it. It stays editable while adding. */
export function Composer(props: Props) {
  const { value, onChange, placeholder, onSubmit, busy = false, icon = 'add' } = props;
  // Spaces alone count as empty. The button gets this flag as a prop, but the keyboard's submit
  // key bypasses the button, so `onSubmitEditing` has to check it as well; otherwise that key
  // could submit again while busy.
  const disabled = busy || !value.trim();
  return (
    <View style={styles.row}>
      <TextInput
        style={[boxStyles.box, boxStyles.text, styles.input]}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={colors.placeholder}
        aria-label={placeholder}
        submitBehavior="submit"
        onChangeText={onChange}
        onSubmitEditing={() => !disabled && onSubmit()}
      />
      <SquareButton icon={icon} disabled={disabled} onPress={onSubmit} />
    </View>
  );
}

type ButtonProps = { icon: IconName; disabled: boolean; onPress: () => void };

/** The "Add" button beside a text field, as tall as the field. */
export function SquareButton({ icon, disabled, onPress }: ButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label="Add"
      disabled={disabled}
      style={({ pressed }) => [
        styles.button,
        pressed && uiStyles.pressed,
        disabled && styles.disabled,
      ]}
      onPress={onPress}
    >
      <Icon name={icon} size={22} color={colors.onBrand} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  input: { flex: 1, minWidth: 0, outlineStyle: 'solid', outlineWidth: 0 },
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: colors.brand,
  },
  disabled: { opacity: 0.4 },
});
