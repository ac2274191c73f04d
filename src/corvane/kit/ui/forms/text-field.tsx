/*
 * Wraps a `TextInput` in a labelled form field and adds the form's box, focus and saving styles.
 * Settings are layered: defaults first, then those of `kind`, then the caller's props, and last
 * what the field itself controls.
 */
import { use } from 'react';
import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';

import { GROWS_WITH_TEXT } from '@/core/device/grows-with-text';
import { SavingContext } from '@/core/ui/saving-context';
import { useAutoFocus } from '@/core/ui/use-auto-focus';
import { useFocused } from '@/core/ui/use-focused';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { boxStyles } from './box-style';
import { FormField, type FieldProps } from './form-field';
import { TEXT_KINDS, type TextKind } from './text-kinds';

type Props = FieldProps &
  TextInputProps & {
    /** Chooses the keyboard and autocorrection; see `TEXT_KINDS`. */
    kind?: TextKind;
    /** A prefix inside the field, such as "$". */
    sign?: string;
  };

/**
 * A labelled text field that takes all `TextInput` props. It is read-only while its form is saving.
 */
export function TextField(props: Props) {
  // `autoFocus` is taken out so that it doesn't reach the `TextInput`; `useAutoFocus` handles it
  // through the ref.
  const { label, required, hint, kind, sign, style, autoFocus, ...input } = props;
  const saving = use(SavingContext);
  // These handlers are spread after `input` and replace the caller's of the same name, so the hook
  // is given `input`, which holds those.
  const [focused, handlers] = useFocused(input);
  const ref = useAutoFocus(autoFocus);
  // The order of the spreads matters: a caller's `placeholder` replaces the “0.00” of the `money`
  // kind. `editable` comes after them, so saving wins over the caller. If the caller leaves it
  // out, it is undefined when not saving, and the input can be edited.
  const field = (
    <TextInput
      ref={ref}
      placeholderTextColor={colors.placeholder}
      aria-label={label}
      {...(kind && TEXT_KINDS[kind])}
      {...input}
      {...handlers}
      editable={!saving && input.editable}
      style={[
        boxStyles.box,
        boxStyles.text,
        styles.input,
        input.multiline && [styles.multiline, GROWS_WITH_TEXT],
        focused && styles.focused,
        saving && boxStyles.saving,
        !!sign && styles.signed,
        style,
      ]}
    />
  );
  // The extra `View` is what the absolutely placed sign is positioned against. The sign lets taps
  // through to the input, whose left padding is fixed, so it has room for a short sign only.
  return (
    <FormField label={label} required={required} hint={hint}>
      {sign ? (
        <View>
          {field}
          <Text style={[boxStyles.text, styles.sign]}>{sign}</Text>
        </View>
      ) : (
        field
      )}
    </FormField>
  );
}

const styles = StyleSheet.create({
  // Hides the browser's focus outline, since the border already shows the focus.
  input: { paddingVertical: spacing.md, outlineStyle: 'solid', outlineWidth: 0 },
  multiline: { minHeight: 88, textAlignVertical: 'top' },
  sign: {
    position: 'absolute',
    left: spacing.md,
    lineHeight: 48,
    color: colors.textMuted,
    pointerEvents: 'none',
  },
  signed: { paddingLeft: 28 },
  focused: { borderColor: colors.brand },
});
