import { StyleSheet, Text, View } from 'react-native';

import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { text } from '@/corvane/kit/ui/styles';
import { getCategoryColor } from '@/corvane/records/calendar/categories';
import type { ProductionEvent } from '@/corvane/records/calendar/records';

import { groupEventsByDate, type EventsOfDay } from './events-by-date';

/** What the production calendar holds, day by day. */
export function CalendarTab() {
  const query = useQuery(
    'admin/production-calendar',
    { per_page: 100, page: 1 },
    listOf<ProductionEvent>,
  );
  const events = rowsOfQuery(query);
  return (
    <RowList
      list={{ ...events, items: groupEventsByDate(events.items) }}
      keyOf={({ date }) => date}
      loading="Loading calendar…"
      empty="No scheduled events"
      emptyIcon="calendar-outline"
      renderRow={(day) => <Day day={day} />}
    />
  );
}

const Day = ({ day: { title, events } }: { day: EventsOfDay }) => (
  <View style={styles.day}>
    <View style={styles.title}>
      <Icon name="calendar-outline" size={14} color={colors.textMuted} />
      <SectionTitle>{title}</SectionTitle>
    </View>
    {events.map((event) => (
      <EventCard key={event.id} event={event} />
    ))}
  </View>
);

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
