/*
 * Shows a set of filters as coloured chips, of which the one matching `activeKey` is highlighted.
 * The selection belongs to the caller: a press only reports the chip's key through `onSelect`.
 * Each chip also reports its layout to `useKeptInView`, whose ref is attached to the row if it
 * scrolls.
 */
import { use } from 'react';
import { Pressable, StyleSheet, Text, View, type LayoutChangeEvent } from 'react-native';

import { statusStyle } from '@/corvane/kit/theme/status-colors';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { ChipRow } from './chip-row';
import { PaddedContext } from './side-margins';
import { useKeptInView } from './use-kept-in-view';

export type FilterChipItem = {
  /**
   * Passed to `onSelect`. Without a `color`, the chip has the usual colour of the status of this
   * name.
   */
  key: string;
  label: string;
  color?: string | null;
  /**
   * Zero is shown; only null or undefined hides the count.
   */
  count?: number | null;
};

type Props = {
  items: readonly FilterChipItem[];
  /**
   * Null highlights no chip.
   */
  activeKey: string | null;
  onSelect: (key: string) => void;
  /** Puts all chips into one row that scrolls sideways. Otherwise they wrap. */
  scroll?: boolean;
  dense?: boolean;
};

export function FilterChips({ items, activeKey, onSelect, scroll = false, dense = false }: Props) {
  // Later styles win, so the order matters: dense rows reduce the gap from 8 to 6, and `flush`
  // drops the side padding where `PaddedContext` is true, as in a scrolling `BottomSheet`.
  const row = [styles.row, dense && styles.denseRow, use(PaddedContext) && styles.flush];
  const { scroller, onPlaced } = useKeptInView(activeKey);

  // Keys have to be unique, since they identify the chip to React, to `onSelect` and to
  // `onPlaced`.
  const chips = items.map((item) => (
    <StatusChip
      key={item.key}
      item={item}
      active={item.key === activeKey}
      dense={dense}
      onPress={() => onSelect(item.key)}
      onLayout={(event) => onPlaced(item.key, event)}
    />
  ));

  if (!scroll) {
    return (
      <View style={[row, styles.wrapping]} role="tablist">
        {chips}
      </View>
    );
  }
  return (
    <ChipRow ref={scroller} role="tablist" contentContainerStyle={row}>
      {chips}
    </ChipRow>
  );
}

type ChipProps = {
  item: FilterChipItem;
  active: boolean;
  dense: boolean;
  onPress: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
};

function StatusChip({ item, active, dense, onPress, onLayout }: ChipProps) {
  // A missing or invalid `color` falls back to the key's status colour, then to grey. For example,
  // "Partially Paid" is looked up as `partiallypaid` and gives #5B9E91.
  const { fg, bg } = statusStyle(item.key, item.color);
  // The slop makes up for the low chips: 18 of text, 12 of padding and 2 of border make 32, plus
  // 14 gives 46. A dense chip has 26 plus 18, so 44.
  return (
    <Pressable
      role="tab"
      aria-selected={active}
      hitSlop={dense ? { top: 9, bottom: 9 } : { top: 7, bottom: 7 }}
      style={[
        styles.chip,
        dense && styles.denseChip,
        active && { borderColor: fg, backgroundColor: bg },
      ]}
      onPress={onPress}
      onLayout={onLayout}
    >
      <View style={[styles.dot, { backgroundColor: fg }]} />
      <Text style={[styles.label, active && { color: fg }]} numberOfLines={1}>
        {item.label}
        {item.count != null && <Text style={styles.count}>{`\u00A0\u00A0${item.count}`}</Text>}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.xs,
    paddingBottom: spacing.md,
  },
  denseRow: { gap: 6, paddingTop: 2, paddingBottom: 4 },
  flush: { paddingHorizontal: 0 },
  wrapping: { flexWrap: 'wrap' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
  },
  denseChip: { paddingHorizontal: 10, paddingVertical: 3 },
  dot: { width: 7, height: 7, borderRadius: 4 },
  label: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 12.5,
    lineHeight: 18,
    color: colors.textSecondary,
  },
  count: { fontFamily: fonts.semibold },
});
