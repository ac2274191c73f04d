/*
 * Draws the week around the selected day, with a weekday, a number and up to three colored dots
 * for the items of each day. The strip keeps no selection of its own: a tap reports the day's key,
 * and the week is worked out again from the `selectedKey` that comes back.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { useToday } from '@/core/dates/use-today';
import { WEEKDAY_LABELS } from '@/corvane/kit/format/month-grid';
import { formatSectionTitle } from '@/corvane/kit/format/section-title';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import type { CalendarItem } from './calendar-item';
import { weekDays } from './calendar-place';

type Props = {
  selectedKey: string;
  /**
   * Looked up with the keys from `weekDays`, so both must have the same format. A day that is
   * absent has no dots.
   */
  byDate: Map<string, CalendarItem[]>;
  onSelectDay: (dateKey: string) => void;
};

/** A row with the seven days of the selected day's week. A tap selects another day. */
export function WeekStrip({ selectedKey, byDate, onSelectDay }: Props) {
  const today = useToday();
  // Labels are matched by position, so `weekDays` has to begin on the same weekday as
  // `WEEKDAY_LABELS`. The number is the end of the key: "03" becomes 3, without the zero.
  return (
    <View style={styles.strip}>
      {weekDays(selectedKey).map((key, i) => {
        const selected = key === selectedKey;
        // Independent of `selected`. Today has a ring and a weekday in the brand color; the
        // selected day has a filled circle. If a day is both, the fill hides the ring's effect,
        // and the weekday's color still marks today.
        const isToday = key === today;
        return (
          <Pressable
            key={key}
            role="button"
            aria-label={formatSectionTitle(key)}
            aria-selected={selected}
            style={({ pressed }) => [styles.day, pressed && uiStyles.pressed]}
            onPress={() => onSelectDay(key)}
          >
            <Text style={[styles.weekday, isToday && styles.brand]}>{WEEKDAY_LABELS[i]}</Text>
            <View
              style={[styles.circle, isToday && styles.ring, selected && styles.selectedCircle]}
            >
              <Text style={[text.name, selected && styles.selectedNumber]}>
                {Number(key.slice(-2))}
              </Text>
            </View>
            <View style={styles.dots}>
              {byDate
                .get(key)
                ?.slice(0, 3)
                .map((item) => (
                  <View key={item.key} style={[styles.dot, { backgroundColor: item.color }]} />
                ))}
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The row of dots has a fixed height, so days with and without items line up. The radius of a
 * circle is half its width.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    paddingHorizontal: spacing.sm,
    paddingBottom: spacing.xs,
    borderBottomWidth: 1,
    borderBottomColor: colors.borderSubtle,
  },
  day: { flex: 1, alignItems: 'center', gap: 2 },
  weekday: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 18, color: colors.textMuted },
  brand: { color: colors.brand },
  circle: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
  },
  ring: { borderWidth: 1, borderColor: colors.brand },
  selectedCircle: { backgroundColor: colors.brand },
  selectedNumber: { color: colors.onBrand },
  dots: { flexDirection: 'row', gap: 3, height: 8, alignItems: 'center' },
  dot: { width: 5, height: 5, borderRadius: 3 },
});
