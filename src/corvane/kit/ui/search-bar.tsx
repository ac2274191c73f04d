/*
 * Draws the box of a search field: a magnifier, the input, a spinner while a search runs and a
 * button that clears the text. The text passes through `useSearchText`, which stands between the
 * input and the owner's `value` and `onChangeText`.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { useSearchText } from '@/core/ui/use-search-text';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';

import { SearchInput } from './search-input';
import { useSideMargins } from './side-margins';

/**
 * `busy` only adds the spinner; the field stays editable, and the clear button can show beside it.
 */
type Props = {
  value: string;
  onChangeText: (text: string) => void;
  placeholder?: string;
  /** Shows a spinner while a search is running. */
  busy?: boolean;
  autoFocus?: boolean;
};

export function SearchBar({ placeholder = 'Search…', busy = false, autoFocus, ...props }: Props) {
  // The input and the clear button both use this pair rather than the props, so clearing takes the
  // same path as typing. The button depends on this value too, and a single space is enough to
  // show it.
  const [value, onChangeText] = useSearchText(props.value, props.onChangeText);
  return (
    <View style={[styles.box, useSideMargins()]}>
      <Icon name="search" size={16} color={colors.textMuted} />
      <SearchInput
        value={value}
        onChangeText={onChangeText}
        placeholder={placeholder}
        autoFocus={autoFocus}
      />
      {busy && <ActivityIndicator size="small" color={colors.textMuted} aria-label="Searching" />}
      {value !== '' && (
        <Pressable
          role="button"
          aria-label="Clear search"
          hitSlop={8}
          onPress={() => onChangeText('')}
        >
          <Icon name="close-circle" size={16} color={colors.textMuted} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The side margins here are defaults: `useSideMargins()` comes later in the style list and can
 * override them.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 44,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
    paddingHorizontal: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
});
