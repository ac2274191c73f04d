/*
 * Wraps the platform's text input with settings and styles for searching; the caller holds the
 * text.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/theme/tokens';

type Props = TextInputProps & {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
};

/** Where a search is typed, in a `uiStyles.searchBox`. */
export function SearchInput(props: Props) {
  // The order matters: callers can replace what stands before the spread, such as the label, but
  // not the style or placeholder colour after it.
  return (
    <TextInput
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
