/*
 * Draws a month as weeks of day cells, where a cell has the day's number, its first entries as
 * colored chips and a count of the rest. `MonthGrid` hands the cells to `MonthWeeks` and looks up
 * the items of each by date key, so `cell.dateKey`, the keys of `byDate` and `selectedKey` must
 * share one format. Nothing here holds state: a tap reports the date key through `onSelectDay`,
 * and the new selection comes back as a prop.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { MonthGridCell } from '@/corvane/kit/format/month-grid';
import { formatSectionTitle } from '@/corvane/kit/format/section-title';
import { counted } from '@/corvane/kit/format/words';
import { hexToRgba } from '@/corvane/kit/theme/status-colors';
import { colors, fonts } from '@/corvane/kit/theme/tokens';
import { MonthWeeks } from '@/corvane/kit/ui/month-weeks';
import { uiStyles } from '@/corvane/kit/ui/styles';

import type { CalendarItem } from './calendar-item';

type Props = {
  cells: MonthGridCell[];
  /**
   * A day without items may be absent from the map: its cell then gets an empty list.
   */
  byDate: Map<string, CalendarItem[]>;
  selectedKey: string;
  onSelectDay: (dateKey: string) => void;
};

/** A month view of six weeks that shows the first two entries of each day. */
export function MonthGrid({ cells, byDate, selectedKey, onSelectDay }: Props) {
  return (
    <View style={styles.grid}>
      <MonthWeeks
        cells={cells}
        weekStyle={styles.week}
        renderDay={(cell) => (
          <DayCell
            cell={cell}
            items={byDate.get(cell.dateKey) ?? []}
            selected={cell.dateKey === selectedKey}
            onPress={() => onSelectDay(cell.dateKey)}
          />
        )}
      />
    </View>
  );
}

/**
 * Both the chips and the "+n" count are derived from this number, so they stay in step if it
 * changes.
 */
const SHOWN = 2;

type CellProps = {
  cell: MonthGridCell;
  /**
   * All of the day's items, not just those with a chip: the spoken label and the count of hidden
   * ones use its length.
   */
  items: CalendarItem[];
  selected: boolean;
  onPress: () => void;
};

function DayCell({ cell, items, selected, onPress }: CellProps) {
  const { dateKey, day, inMonth, isToday } = cell;
  // Five items give two chips and "+3"; one item gives -1 and no count. The JSX tests `more > 0`
  // rather than `more`, since a bare 0 would be rendered as text outside a `Text`, which React
  // Native rejects.
  const more = items.length - SHOWN;
  return (
    <Pressable
      role="button"
      aria-label={`${formatSectionTitle(dateKey)}, ${counted(items.length, 'event')}`}
      aria-selected={selected}
      style={({ pressed }) => [
        styles.cell,
        selected && styles.selected,
        pressed && uiStyles.pressed,
      ]}
      onPress={onPress}
    >
      <View style={[styles.circle, isToday && styles.today]}>
        <Text style={[styles.day, !inMonth && styles.outside, isToday && styles.todayText]}>
          {day}
        </Text>
      </View>
      {items.slice(0, SHOWN).map(({ key, title, color }) => (
        <View key={key} style={[styles.chip, { backgroundColor: hexToRgba(color, 0.42) }]}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Text style={styles.title} numberOfLines={1} ellipsizeMode="clip">
            {title || 'Event'}
          </Text>
        </View>
      ))}
      {more > 0 && <Text style={styles.more}>{`+${more}`}</Text>}
    </Pressable>
  );
}

/**
 * In a style array the later entry wins. So today's number keeps its own color even in a cell
 * outside the month, and the pressed look goes over the selected one.
 */
const styles = StyleSheet.create({
  grid: { paddingHorizontal: 2 },
  week: { borderTopWidth: 1, borderTopColor: colors.borderSubtle },
  cell: { flex: 1, minWidth: 0, minHeight: 88, gap: 2, padding: 2, borderRadius: 6 },
  selected: { backgroundColor: colors.surface4 },
  circle: {
    alignSelf: 'center',
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
  },
  today: { backgroundColor: colors.brand },
  day: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 19, color: colors.text },
  outside: { color: colors.textMuted },
  todayText: { color: colors.onBrand },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    overflow: 'hidden',
    paddingHorizontal: 3,
    borderRadius: 4,
  },
  dot: { width: 4, height: 4, borderRadius: 2 },
  title: {
    flex: 1,
    minWidth: 0,
    fontFamily: fonts.medium,
    fontSize: 10,
    lineHeight: 15,
    color: colors.text,
  },
  more: {
    textAlign: 'center',
    fontFamily: fonts.medium,
    fontSize: 10,
    lineHeight: 15,
    color: colors.textSecondary,
  },
});
