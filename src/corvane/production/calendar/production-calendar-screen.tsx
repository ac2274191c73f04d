import { useState, useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { toDateKey } from '@/core/dates/day-key';
import { everyMinute } from '@/core/dates/every-minute';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { text } from '@/corvane/kit/ui/styles';
import type { DateSection } from '@/corvane/records/calendar/item-lists';
import { NewEventModal } from '@/corvane/records/calendar/new-event-modal';
import type { CalendarItem } from '@/corvane/records/calendar/records';

import { useComingEvents } from './use-coming-events';

/** What the person's own calendar holds from today on. */
export function ProductionCalendarScreen() {
  const today = useSyncExternalStore(everyMinute, () => toDateKey(new Date()));
  const { list, reload } = useComingEvents(today);
  const [adding, setAdding] = useState(false);

  return (
    <Screen>
      <Header
        title="Calendar"
        right={<IconButton icon="add" label="New event" circled onPress={() => setAdding(true)} />}
      />
      <RowList
        list={list}
        keyOf={({ dateKey }) => dateKey}
        loading="Loading calendar…"
        empty="No upcoming events"
        emptyIcon="calendar-outline"
        renderRow={(day) => <Day day={day} />}
      />
      <NewEventModal visible={adding} onClose={() => setAdding(false)} onCreated={reload} />
    </Screen>
  );
}

const Day = ({ day: { title, data } }: { day: DateSection }) => (
  <View style={styles.day}>
    <View style={styles.title}>
      <SectionTitle>{title}</SectionTitle>
    </View>
    {data.map((item) => (
      <EventCard key={item.key} item={item} />
    ))}
  </View>
);

const EventCard = ({ item }: { item: CalendarItem }) => (
  <ListCard>
    <View style={[styles.colour, { backgroundColor: item.color }]} />
    <View style={styles.texts}>
      <Text style={text.body} numberOfLines={2}>
        {item.title || 'Event'}
      </Text>
      <Text style={text.muted} numberOfLines={1}>
        {[item.time ?? 'All day', item.orderLabel].filter(Boolean).join(' · ')}
      </Text>
    </View>
  </ListCard>
);

const styles = StyleSheet.create({
  day: { marginBottom: spacing.lg },
  title: { marginHorizontal: spacing.lg, marginBottom: spacing.sm },
  colour: { alignSelf: 'stretch', width: 4, borderRadius: 2 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
});
