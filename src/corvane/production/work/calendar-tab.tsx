/*
 * Loads one page of calendar events, groups them by day and shows each day as one row of a list.
 * The query's row source is passed on with its events swapped for days, so the list handles rows
 * and query state together. The row picked as the starting day reports its layout, which triggers
 * a single scroll to it.
 */
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { toDateKey } from '@/core/dates/day-key';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList, type ListScroller } from '@/corvane/kit/ui/row-list';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { text } from '@/corvane/kit/ui/styles';
import { CALENDAR_PATH } from '@/corvane/production/calendar/calendar-api';
import type { ProductionEvent } from '@/corvane/production/calendar/calendar-item';
import { getCategoryColor } from '@/corvane/production/calendar/categories';

import { groupEventsByDate, type EventsOfDay } from './events-by-date';

/**
 * Serves as page size and as the number of rows drawn at first. Each day holds at least one event,
 * so 100 events make at most 100 rows.
 */
const MOST_EVENTS = 100;

/** Lists the production calendar's jobs by day. Opens at today; a scroll up shows earlier days. */
export function CalendarTab() {
  const query = useQuery(
    CALENDAR_PATH,
    { per_page: MOST_EVENTS, page: 1 },
    listOf<ProductionEvent>,
  );
  const events = rowsOfQuery(query);
  const days = groupEventsByDate(events.items);
  const today = toDateKey(new Date());
  // The days are sorted, so the first one not before today is the nearest. With days on Jan 3 and
  // Jan 10 and today Jan 5, it is Jan 10. If all are past, the last day is taken, and an empty
  // list gives undefined.
  const next = days.find(({ date }) => date >= today) ?? days.at(-1);

  const frame = useRef<View>(null);
  const scroller = useRef<ListScroller>(null);
  // A ref, since changing it must not cause a render.
  const isPlaced = useRef(false);
  const bringUp = (day: View | null) => {
    // Layout events recur, for example when a row's height changes. Only the first may scroll, or
    // the list would jump away from where the user has moved it. The flag is set before measuring,
    // so a second event can't slip in between.
    if (isPlaced.current) return;
    isPlaced.current = true;
    day?.measureLayout(frame.current!, (_, y) => scroller.current?.scrollBy(y));
  };

  return (
    <View ref={frame} style={styles.frame}>
      <RowList
        list={{ ...events, items: days }}
        keyOf={({ date }) => date}
        loading="Loading calendar…"
        empty="No scheduled events"
        emptyIcon="calendar-outline"
        scroller={scroller}
        // Render all rows at once: only a rendered row can be scrolled to.
        drawing={{ initialNumToRender: MOST_EVENTS }}
        renderRow={(day) => <Day day={day} onLayout={day === next ? bringUp : undefined} />}
      />
    </View>
  );
}

type DayProps = { day: EventsOfDay; onLayout?: (view: View | null) => void };

/**
 * Hands its view to `onLayout` instead of the event, whose position is relative to the direct
 * parent and not to the outer frame.
 */
function Day({ day: { title, events }, onLayout }: DayProps) {
  const view = useRef<View>(null);
  return (
    <View ref={view} style={styles.day} onLayout={onLayout && (() => onLayout(view.current))}>
      <View style={styles.title}>
        <Icon name="calendar-outline" size={14} color={colors.textMuted} />
        <SectionTitle>{title}</SectionTitle>
      </View>
      {events.map((event) => (
        <EventCard key={event.id} event={event} />
      ))}
    </View>
  );
}

/**
 * An empty description is turned into false by `!!`, because React Native can't render a bare
 * string outside a Text.
 */
export const EventCard = ({ event }: { event: ProductionEvent }) => (
  <ListCard style={styles.card}>
    <View style={[styles.dot, { backgroundColor: getCategoryColor(event.category) }]} />
    <View style={styles.texts}>
      <Text style={text.smallName} numberOfLines={2}>
        {event.title}
      </Text>
      {!!event.description && (
        <Text style={text.muted} numberOfLines={3}>
          {event.description}
        </Text>
      )}
    </View>
  </ListCard>
);

const styles = StyleSheet.create({
  frame: { flex: 1 },
  day: { marginBottom: spacing.lg },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.sm,
  },
  card: { alignItems: 'flex-start' },
  dot: { width: 10, height: 10, marginTop: 5, borderRadius: 5 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
});
