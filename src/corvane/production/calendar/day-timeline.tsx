import { useEffect, useRef, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { toDateKey } from '@/core/dates/day-key';
import { everyMinute } from '@/core/dates/ticks';
import { hexToRgba } from '@/corvane/kit/theme/status-colors';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { uiStyles } from '@/corvane/kit/ui/styles';

import type { CalendarItem } from './calendar-item';
import { HOUR_H, layout, type PlacedItem } from './timeline-layout';

type Press = { onPressItem: (item: CalendarItem) => void };

type Props = Press & {
  date: string | null;
  items: CalendarItem[];
  /** The empty space below the last hour, in dp. */
  bottomPad?: number;
};

/** The position of 8 AM, in dp from the top. A day without timed items scrolls to an hour before it. */
const WORK_BEGINS = 8 * HOUR_H;

/** One day of the calendar, with the untimed items above an hour grid. */
export function DayTimeline({ date, items, onPressItem, bottomPad = spacing.xl }: Props) {
  const { timed, allDay } = layout(items);
  return (
    <View style={styles.timeline}>
      {allDay.length > 0 && (
        <ScrollView style={styles.band} contentContainerStyle={styles.chips}>
          {allDay.map((item) => (
            <Pressable
              key={item.key}
              role="button"
              style={({ pressed }) => [
                styles.chip,
                { backgroundColor: item.color },
                pressed && uiStyles.pressed,
              ]}
              onPress={() => onPressItem(item)}
            >
              <Text style={[styles.title, styles.onColour]} numberOfLines={1}>
                {item.title || 'Event'}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
      )}
      <Hours date={date} timed={timed} bottomPad={bottomPad} onPressItem={onPressItem} />
    </View>
  );
}

type HoursProps = Press & { date: string | null; timed: PlacedItem[]; bottomPad: number };

/** The hour grid, scrolled to an hour before the first item. */
function Hours({ date, timed, bottomPad, onPressItem }: HoursProps) {
  const scroller = useRef<ScrollView>(null);
  const begins = timed[0]?.start ?? WORK_BEGINS;
  // Scroll only if the day or its first start time changes, not on every refetch.
  useEffect(() => {
    if (!date) return;
    const y = Math.max(0, begins - HOUR_H);
    // Wait for the layout: until then there is nothing to scroll.
    const timer = setTimeout(() => scroller.current?.scrollTo({ y, animated: false }), 50);
    return () => clearTimeout(timer);
  }, [date, begins]);

  return (
    <ScrollView ref={scroller} contentContainerStyle={{ paddingBottom: bottomPad }}>
      <View style={styles.day}>
        {HOURS.map((label, hour) => (
          <View key={label} style={[styles.hour, { top: hour * HOUR_H - LABEL_H / 2 }]}>
            <Text style={styles.label}>{label}</Text>
            <View style={styles.line} />
          </View>
        ))}
        <NowLine date={date} />
        <View style={styles.blocks}>
          {timed.map((placed) => (
            <Block key={placed.item.key} placed={placed} onPressItem={onPressItem} />
          ))}
        </View>
      </View>
    </ScrollView>
  );
}

/** The labels of the hours, from "12 AM" to "11 PM". */
const HOURS = Array.from({ length: 24 }, (_, h) => `${h % 12 || 12} ${h < 12 ? 'AM' : 'PM'}`);

function Block({ placed, onPressItem }: Press & { placed: PlacedItem }) {
  const { item, start, end, col, cols } = placed;
  const height = Math.max(26, end - start - GAP);
  const time = height > 40 && item.time;
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [
        styles.block,
        {
          top: start,
          height,
          left: `${(100 * col) / cols}%`,
          right: `${100 - (100 * (col + 1)) / cols}%`,
          borderLeftColor: item.color,
        },
        pressed && uiStyles.pressed,
      ]}
      onPress={() => onPressItem(item)}
    >
      <View style={[styles.fill, { backgroundColor: hexToRgba(item.color, 0.2) }]}>
        {/* In a short block, the title has only one line, to leave room for the time. */}
        <Text style={styles.title} numberOfLines={height > (time ? 50 : 34) ? 2 : 1}>
          {item.title || 'Event'}
        </Text>
        {time && (
          <Text style={styles.time} numberOfLines={1}>
            {time}
          </Text>
        )}
      </View>
    </Pressable>
  );
}

function NowLine({ date }: Pick<Props, 'date'>) {
  const now = useSyncExternalStore(everyMinute, minuteOf(date));
  return (
    now !== null && (
      <View style={[styles.now, { top: now }]}>
        <View style={styles.nowDot} />
      </View>
    )
  );
}

/** The current time in minutes after midnight, or null if `date` isn't today. */
const minuteOf = (date: string | null) => () => {
  const now = new Date();
  return toDateKey(now) === date ? now.getHours() * 60 + now.getMinutes() : null;
};

const GUTTER = 52;
const GAP = 2;
const LABEL_H = 16;
const NOW = '#FF453A';

const styles = StyleSheet.create({
  timeline: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  // Limits the all-day items' height, so that the hours keep most of the room.
  band: {
    flexGrow: 0,
    flexShrink: 0,
    maxHeight: 128,
    borderBottomWidth: 1,
    borderBottomColor: colors.borderSubtle,
  },
  chips: { gap: spacing.xs, paddingVertical: spacing.sm, paddingLeft: GUTTER, paddingRight: 6 },
  chip: { justifyContent: 'center', minHeight: 30, paddingHorizontal: spacing.sm, borderRadius: 6 },
  day: { height: 24 * HOUR_H, marginTop: LABEL_H / 2 },
  hour: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    height: LABEL_H,
  },
  label: {
    width: GUTTER - spacing.sm,
    textAlign: 'right',
    fontFamily: fonts.regular,
    fontSize: 11,
    lineHeight: LABEL_H,
    color: colors.textTertiary,
  },
  line: { flex: 1, height: 1, backgroundColor: colors.borderSubtle },
  blocks: { position: 'absolute', top: 0, bottom: 0, left: GUTTER, right: 6 },
  block: {
    position: 'absolute',
    marginRight: GAP,
    overflow: 'hidden',
    borderLeftWidth: 3,
    borderRadius: 6,
    backgroundColor: colors.surface3,
  },
  fill: { flex: 1, paddingHorizontal: 6, paddingVertical: 3 },
  title: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 17, color: colors.text },
  onColour: { color: colors.onBrand },
  time: { fontFamily: fonts.regular, fontSize: 11, lineHeight: 16, color: colors.textSecondary },
  now: {
    position: 'absolute',
    left: GUTTER,
    right: 0,
    height: 2,
    marginTop: -1,
    backgroundColor: NOW,
  },
  nowDot: {
    position: 'absolute',
    top: -4,
    left: -5,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: NOW,
  },
});
