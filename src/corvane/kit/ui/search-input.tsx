/*
 * Wraps `TextInput` with the settings and look of a search field. Props are spread after the
 * defaults, so a caller can change the return key or the label, but before `style` and the
 * placeholder colour, which stay fixed.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { useAutoFocus } from '@/core/ui/use-auto-focus';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

type Props = TextInputProps & {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
};

/**
 * The text input of a search field, without the box around it. `SearchBar` and `LookupInput` add
 * the box.
 */
export function SearchInput(props: Props) {
  const ref = useAutoFocus(props.autoFocus);
  return (
    <TextInput
      ref={ref}
      aria-label={props.placeholder}
      returnKeyType="search"
      autoCapitalize="none"
      autoCorrect={false}
      {...props}
      style={styles.input}
      placeholderTextColor={colors.placeholder}
    />
  );
}

/**
 * `minWidth: 0` lets the input shrink inside a row, and the zero outline hides the browser's focus
 * ring on the web.
 */
const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: spacing.sm,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontFamily: fonts.regular,
    fontSize: 15,
    color: colors.text,
  },
});
