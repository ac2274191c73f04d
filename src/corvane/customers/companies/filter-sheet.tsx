/*
 * Lets the user pick one place from a searchable sheet, or drop the filter. The parent owns the
 * chosen place, while the typed search lives here. Tapping a row reports its place and closes the
 * sheet.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { rowsAtHand } from '@/corvane/kit/data/row-source';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import type { PlaceCount } from './counts';

type Props = {
  title: string;
  searchPlaceholder: string;
  /** The label of the option that clears the filter. */
  all: string;
  total: number;
  /**
   * Names serve as row keys and as the reported values, so they must differ from each other and
   * must not be empty, as the empty name belongs to the row for all places.
   */
  options: PlaceCount[];
  /** The selected place. Empty for all places. */
  chosen: string;
  onChoose: (name: string) => void;
  onClose: () => void;
};

/** Filters companies by place, and shows the count for each. */
export function FilterSheet(props: Props) {
  const { title, searchPlaceholder, all, total, options, chosen, onChoose, onClose } = props;
  const [typed, setTyped] = useState('');
  const search = typed.trim().toLowerCase();
  // Without a search, a row with an empty name and the total stands first. With Ohio 3, Texas 5
  // and a total of 8, the sheet lists 8, 3 and 5. Typing 'OH ' is trimmed and lowercased to 'oh',
  // which leaves Ohio alone, without the row for all.
  const rows = search
    ? options.filter(({ name }) => name.toLowerCase().includes(search))
    : [{ name: '', count: total }, ...options];
  return (
    <PickerSheet
      title={title}
      maxHeight={0.75}
      closesOnTapOutside
      search={typed}
      onSearch={setTyped}
      searchPlaceholder={searchPlaceholder}
      list={rowsAtHand(rows)}
      keyOf={({ name }) => name}
      empty="No matches"
      emptyIcon="search"
      renderRow={({ name, count }) => (
        <PlaceRow
          name={name || all}
          count={count}
          active={name === chosen}
          onPress={() => {
            // Reports the name of the row, not its label, so the first row hands over an empty
            // string and thereby clears the filter.
            onChoose(name);
            onClose();
          }}
        />
      )}
      onClose={onClose}
    />
  );
}

type RowProps = PlaceCount & { active: boolean; onPress: () => void };

/**
 * Here `name` is the label to show, which for the first row is the text from `all`. The active row
 * is marked for screen readers, by a heavier font and by a checkmark.
 */
function PlaceRow({ name, count, active, onPress }: RowProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={active}
      style={({ pressed }) => [styles.row, pressed && uiStyles.pressed]}
      onPress={onPress}
    >
      <Text style={[text.name, styles.name, active && styles.active]} numberOfLines={1}>
        {name}
      </Text>
      <Text style={text.muted}>{count}</Text>
      {active && <Icon name="checkmark" size={18} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 48,
    marginHorizontal: spacing.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.borderSubtle,
  },
  name: { flex: 1, fontFamily: fonts.regular },
  active: { fontFamily: fonts.semibold },
});
