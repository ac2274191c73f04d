import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { Avatar } from './avatar';
import { BottomSheet } from './bottom-sheet';
import { SearchInput } from './search-input';
import { isSelected, matchingOptions, type SelectOption } from './select-options';
import { useSheetBottom } from './sheet-bottom';
import { SheetList } from './sheet-list';
import { ErrorView } from './state-views';
import { uiStyles } from './styles';

type Props<Id extends string | number> = {
  visible: boolean;
  title: string;
  options: SelectOption<Id>[];
  selectedId?: string | number | null;
  /** The sheet stays open: the caller closes it. */
  onSelect: (id: Id) => void;
  onClose: () => void;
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
export function SelectSheet<Id extends string | number>(props: Props<Id>) {
  const { visible, title, onClose } = props;
  return (
    <BottomSheet visible={visible} title={title} maxHeight={0.7} scrolls={false} onClose={onClose}>
      <Options {...props} />
    </BottomSheet>
  );
}

/** A sheet that opens again shows every option: the search begins anew. */
function Options<Id extends string | number>({
  options,
  selectedId,
  onSelect,
  loading = false,
  error,
  onRetry,
  leadingIcon,
  searchable = false,
  searchPlaceholder = 'Search…',
}: Props<Id>) {
  const [query, setQuery] = useState('');
  const edge = { paddingBottom: useSheetBottom() };
  const shown = searchable ? matchingOptions(options, query) : options;
  const failed = !loading && !!error && options.length === 0;

  return (
    <>
      {searchable && !loading && !failed && (
        <View style={uiStyles.searchBox}>
          <Icon name="search" size={18} color={colors.textMuted} />
          <SearchInput value={query} onChangeText={setQuery} placeholder={searchPlaceholder} />
        </View>
      )}
      {loading ? (
        <View style={edge}>
          <ActivityIndicator color={colors.brand} style={styles.spinner} />
        </View>
      ) : failed ? (
        <View style={edge}>
          <ErrorView message={error} onRetry={onRetry} />
        </View>
      ) : (
        <SheetList
          data={shown}
          keyExtractor={({ id }) => String(id)}
          contentContainerStyle={styles.rows}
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
    </>
  );
}

type RowProps = {
  option: SelectOption;
  selected: boolean;
  leadingIcon?: IconName;
  onPress: () => void;
};

function OptionRow({ option, selected, leadingIcon, onPress }: RowProps) {
  const { label, sublabel, avatarUrl, avatarName, avatarLastname } = option;
  const ink = selected ? colors.onBrand : colors.text;
  return (
    <Pressable
      role="button"
      aria-selected={selected}
      style={({ pressed }) => [
        uiStyles.optionRow,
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
          <View style={[uiStyles.optionIcon, selected && styles.iconCircleSelected]}>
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

const styles = StyleSheet.create({
  spinner: { paddingVertical: spacing.xxl },
  rows: { gap: spacing.sm, paddingHorizontal: spacing.lg },
  rowPressed: { backgroundColor: colors.surface4 },
  rowSelected: { borderColor: colors.brand, backgroundColor: colors.brand },
  iconCircleSelected: { backgroundColor: 'rgba(0,0,0,0.08)' },
  // Initials are light and have no ground of their own.
  avatarSelected: { borderRadius: 18, backgroundColor: colors.surface4 },
  texts: { flex: 1, minWidth: 0 },
  label: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 22 },
  sublabel: { fontFamily: fonts.regular, fontSize: 12.5, lineHeight: 18, color: colors.textMuted },
  sublabelSelected: { color: 'rgba(0,0,0,0.6)' },
  empty: { paddingVertical: spacing.xl },
});
