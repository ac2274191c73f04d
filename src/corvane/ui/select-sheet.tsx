/*
 * Shows a list of options on a bottom sheet and reports the id of the one that is pressed. The
 * caller owns the options, the selection and the visibility; the sheet itself keeps only the
 * search text. That text passes through `matchingOptions` to give the rows, and each row is drawn
 * by `OptionRow`. A spinner or an error can take the place of the list.
 */
import { useState } from 'react';
import { ActivityIndicator, FlatList, Pressable, StyleSheet, Text, View } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { Icon, type IconName } from '@/corvane/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/theme/tokens';

import { Avatar } from './avatar';
import { BottomSheet } from './bottom-sheet';
import { SearchInput } from './search-input';
import { isSelected, matchingOptions, type SelectOption } from './select-options';
import { ErrorView } from './state-views';
import { uiStyles } from './styles';

type Props<Id extends string | number> = {
  visible: boolean;
  title: string;
  options: SelectOption<Id>[];
  /**
   * Wider than `Id`, so a caller can pass an id from a record whose type differs from that of the
   * options; `isSelected` decides whether they match.
   */
  selectedId?: string | number | null;
  /** The sheet stays open: the caller closes it. */
  onSelect: (id: Id) => void;
  onClose: () => void;
  /**
   * Comes before everything else: while it is true, the spinner replaces even options that are
   * there. To keep rows in view during a reload, leave it false.
   */
  loading?: boolean;
  /** Why there are no options. `onRetry` loads them again. */
  error?: string | null;
  onRetry?: () => void;
  /** Stands before the options that have no avatar. */
  leadingIcon?: IconName;
  searchable?: boolean;
  searchPlaceholder?: string;
};

/** Picks one of many. */
export function SelectSheet<Id extends string | number>({
  visible,
  title,
  options,
  selectedId,
  onSelect,
  onClose,
  loading = false,
  error,
  onRetry,
  leadingIcon,
  searchable = false,
  searchPlaceholder = 'Search…',
}: Props<Id>) {
  // The component can stay mounted while hidden, so the text would outlast a closing. The reset
  // below runs during rendering, and its test for a non-empty query keeps it from repeating
  // endlessly.
  const [query, setQuery] = useState('');
  // A sheet that opens again shows every option.
  if (!visible && query) setQuery('');
  // Without `searchable` there is no field to clear, so the query is ignored and all options show.
  const shown = searchable ? matchingOptions(options, query) : options;
  // An error takes over only when there is nothing to show: with three options and a failed
  // reload, the three rows stay and the message doesn't appear.
  const failed = !loading && !!error && options.length === 0;

  // The `FlatList` scrolls by itself, so the sheet is told not to. Taps are "handled" so that the
  // first tap on a row picks it, even with the keyboard open. For an empty list, the trimmed query
  // chooses the text: "zz" gives "No matches.", while spaces alone give "No options available."
  return (
    <BottomSheet visible={visible} title={title} maxHeight={0.7} scrolls={false} onClose={onClose}>
      {searchable && !loading && !failed && (
        <View style={uiStyles.searchBox}>
          <Icon name="search" size={18} color={colors.textMuted} />
          <SearchInput value={query} onChangeText={setQuery} placeholder={searchPlaceholder} />
        </View>
      )}
      {loading ? (
        <ActivityIndicator color={colors.brand} style={styles.spinner} />
      ) : failed ? (
        <ErrorView message={error} onRetry={onRetry} />
      ) : (
        <FlatList
          data={shown}
          keyExtractor={({ id }) => String(id)}
          style={styles.list}
          contentContainerStyle={styles.rows}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          initialNumToRender={12}
          renderItem={({ item }) => (
            <OptionRow
              option={item}
              selected={isSelected(item.id, selectedId)}
              leadingIcon={leadingIcon}
              onPress={() => onSelect(item.id)}
            />
          )}
          ListEmptyComponent={
            <Text style={[uiStyles.centredText, styles.empty]}>
              {query.trim() ? 'No matches.' : 'No options available.'}
            </Text>
          }
        />
      )}
    </BottomSheet>
  );
}

/**
 * A row never needs the exact type of the id: the sheet has already bound it in `onPress`.
 */
type RowProps = {
  option: SelectOption;
  selected: boolean;
  leadingIcon?: IconName;
  onPress: () => void;
};

/**
 * Draws one option. An avatar URL or name puts an `Avatar` in front; failing both, `leadingIcon`
 * is used if given, and otherwise the text starts the row. With only a URL, the label serves as
 * the name, so there are still initials if the picture fails.
 */
function OptionRow({ option, selected, leadingIcon, onPress }: RowProps) {
  const { label, sublabel, avatarUrl, avatarName, avatarLastname } = option;
  const ink = selected ? colors.onBrand : colors.text;
  // The selected style comes after the pressed one, so a selected row keeps its brand colour while
  // it is pressed.
  return (
    <Pressable
      role="button"
      aria-selected={selected}
      style={({ pressed }) => [
        styles.row,
        pressed && styles.rowPressed,
        selected && styles.rowSelected,
      ]}
      onPress={onPress}
    >
      {avatarUrl || avatarName ? (
        <View style={selected && styles.avatarSelected}>
          <Avatar
            size={36}
            name={avatarName || label}
            lastname={avatarLastname}
            imageUrl={avatarUrl}
          />
        </View>
      ) : (
        leadingIcon && (
          <View style={[styles.iconCircle, selected && styles.iconCircleSelected]}>
            <Icon name={leadingIcon} size={18} color={ink} />
          </View>
        )
      )}
      <View style={styles.texts}>
        <Text style={[styles.label, { color: ink }]} numberOfLines={1}>
          {label}
        </Text>
        {sublabel ? (
          <Text style={[styles.sublabel, selected && styles.sublabelSelected]} numberOfLines={1}>
            {sublabel}
          </Text>
        ) : null}
      </View>
      {selected && <Icon name="checkmark" size={20} color={colors.onBrand} />}
    </Pressable>
  );
}

/**
 * The list doesn't grow but may shrink: a short one takes just the height of its rows, and a long
 * one gives way to the sheet's limit and scrolls. The icon circle measures 36, like the avatar in
 * `OptionRow`, so the texts line up in both kinds of row.
 */
const styles = StyleSheet.create({
  spinner: { paddingVertical: spacing.xxl },
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  rowPressed: { backgroundColor: colors.surface4 },
  rowSelected: { borderColor: colors.brand, backgroundColor: colors.brand },
  iconCircle: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: colors.surface4,
  },
  iconCircleSelected: { backgroundColor: 'rgba(0,0,0,0.08)' },
  // Initials are light and have no ground of their own.
  avatarSelected: { borderRadius: 18, backgroundColor: colors.surface4 },
  texts: { flex: 1, minWidth: 0 },
  label: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 22 },
  sublabel: { fontFamily: fonts.regular, fontSize: 12.5, lineHeight: 18, color: colors.textMuted },
  sublabelSelected: { color: 'rgba(0,0,0,0.6)' },
  empty: { paddingVertical: spacing.xl },
});
