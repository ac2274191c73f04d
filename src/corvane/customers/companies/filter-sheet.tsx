import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { SheetList } from '@/corvane/kit/ui/sheet-list';
import { uiStyles } from '@/corvane/kit/ui/styles';

import type { PlaceCount } from './counts';

type Props = {
  title: string;
  searchPlaceholder: string;
  /** What it is called to choose none of them. */
  all: string;
  total: number;
  options: PlaceCount[];
  /** Empty where none is. */
  chosen: string;
  onChoose: (name: string) => void;
  onClose: () => void;
};

/** Chooses where companies are to be, and tells how many are in each place. */
export function FilterSheet(props: Props) {
  const { title, searchPlaceholder, all, total, options, chosen, onChoose, onClose } = props;
  const [typed, setTyped] = useState('');
  const search = typed.trim().toLowerCase();
  const rows = search
    ? options.filter(({ name }) => name.toLowerCase().includes(search))
    : [{ name: '', count: total }, ...options];
  return (
    <BottomSheet
      visible
      title={title}
      maxHeight={0.75}
      tall
      scrolls={false}
      closesOnTapOutside
      onClose={onClose}
    >
      <SearchBar value={typed} onChangeText={setTyped} placeholder={searchPlaceholder} />
      <SheetList
        data={rows}
        keyExtractor={({ name }) => name}
        initialNumToRender={16}
        renderItem={({ item: { name, count } }) => {
          const active = name === chosen;
          return (
            <Pressable
              role="radio"
              aria-checked={active}
              style={({ pressed }) => [styles.row, pressed && uiStyles.pressed]}
              onPress={() => {
                onChoose(name);
                onClose();
              }}
            >
              <Text style={[styles.name, active && styles.active]} numberOfLines={1}>
                {name || all}
              </Text>
              <Text style={styles.count}>{count}</Text>
              {active && <Icon name="checkmark" size={18} />}
            </Pressable>
          );
        }}
        ListEmptyComponent={<Text style={[uiStyles.centredText, styles.none]}>No matches</Text>}
      />
    </BottomSheet>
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
  name: { flex: 1, fontFamily: fonts.regular, fontSize: 15, lineHeight: 22, color: colors.text },
  active: { fontFamily: fonts.semibold },
  count: { fontFamily: fonts.medium, fontSize: 13, color: colors.textMuted },
  none: { paddingVertical: spacing.xl },
});
