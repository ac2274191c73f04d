/*
 * Shows the production calendar by month, week or day, with a search, a choice of calendar and
 * sheets for a day, an item and a new event. The place, search text and calendar id are state here
 * and feed `useCalendar`, which returns the items by day for whichever view is drawn. A tap on a
 * day of the month grid opens the day sheet, and a tap on an item there or in the timeline opens
 * the item sheet.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';

import { addDays } from '@/core/dates/day-key';
import { useToday } from '@/core/dates/use-today';
import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { RefreshControl } from '@/core/device/refresh-control';
import { useDebounce } from '@/core/query/use-debounce';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { buildMonthGrid } from '@/corvane/kit/format/month-grid';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { refreshLook } from '@/corvane/kit/ui/refresh-look';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { Screen } from '@/corvane/kit/ui/screen';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';
import { NewEventModal } from '@/corvane/records/calendar/new-event-modal';

import type { CalendarItem } from './calendar-item';
import { CalendarPicker, type StaffCalendar } from './calendar-picker';
import { daysShown, placeOf } from './calendar-place';
import { DayTimeline } from './day-timeline';
import { DayView } from './day-view';
import { ItemDetailSheet } from './item-detail-sheet';
import { mayEdit } from './job';
import { MonthGrid } from './month-grid';
import { PlaceBar } from './place-bar';
import { ALL_CALENDARS, useCalendar } from './use-calendar';
import { WeekStrip } from './week-strip';

/**
 * Shared by all days without items, so that they get the same array on every render instead of a
 * new one.
 */
const NOTHING: CalendarItem[] = [];

export function ProductionCalendarScreen() {
  const router = useRouter();
  const { user } = useAuth();
  const today = useToday();
  // The initial place is computed on the first render only: if `today` changes later, the marks
  // for today move but the place in view stays.
  const [place, setPlace] = useState(() => placeOf(today, 'month'));
  const [search, setSearch] = useState('');
  const [calendarId, setCalendarId] = useState<number | string>(ALL_CALENDARS);
  // Loaded apart from the items: if this list fails, the calendar's own `error` and `loaded` are
  // unaffected.
  const calendars = useQuery('admin/calendars', undefined, listOf<StaffCalendar>);

  // The search bar shows the text as typed, while the filter gets the debounced text. The search
  // runs over rows already loaded, whereas a new place changes the range of days for which staff
  // events are fetched.
  const { find, byDate, loading, loaded, nothing, error, refreshing, refetch } = useCalendar({
    searchTerm: useDebounce(search),
    calendarId,
    ...daysShown(place),
  });
  const itemsOf = (day: string) => byDate.get(day) ?? NOTHING;

  // Null means that the day sheet is closed. Its handlers for the previous and next day assert a
  // date, so they may run only while one is open.
  const [openDay, setOpenDay] = useState<string | null>(null);
  // Keeps the key rather than the item, so the sheet shows the item's current data after a
  // refetch. If the item is no longer among the loaded ones, `find` gives nothing and the sheet
  // gets null.
  const [openKey, setOpenKey] = useState<string | null>(null);
  const openItem = find(openKey) ?? null;
  const openItemOf = ({ key }: CalendarItem) => setOpenKey(key);
  const [adding, setAdding] = useState(false);

  /** Shows another day in the day sheet, and its month behind the sheet: events are fetched by month. */
  const turnTo = (day: string) => {
    // `place.day` is put back over the new day. Going from January 31 to February 1 shows February
    // behind the sheet, but the selected day, which is also the default date for a new event,
    // stays January 31.
    setOpenDay(day);
    setPlace({ ...placeOf(day, place.view), day: place.day });
  };

  // Built once for both layouts below: the month view scrolls it along with the grid, the others
  // keep it above the timeline. The retry line needs `loaded`, since before that the error takes
  // the calendar's place.
  const head = (
    <>
      <Header
        title="Calendar"
        fallback="/work"
        right={<IconButton icon="add" label="New event" circled onPress={() => setAdding(true)} />}
      />
      <CalendarPicker calendars={calendars} value={calendarId} onChange={setCalendarId} />
      <SearchBar value={search} placeholder="Search events..." onChangeText={setSearch} />
      <PlaceBar place={place} onChange={setPlace} />
      {loaded && error !== null && <RetryLine message={error} onRetry={refetch} />}
      {loaded && nothing && (
        <Text testID="empty" style={[text.muted, styles.nothing]}>
          No events found
        </Text>
      )}
    </>
  );
  // The order of the tests matters: `loaded` is also false while the first answer is awaited, so
  // `loading` has to be asked first or the error view could show during the wait.
  const calendar = loading ? (
    <Loading label="Loading calendar…" />
  ) : !loaded ? (
    <ErrorView message={error ?? ''} onRetry={refetch} />
  ) : place.view === 'month' ? (
    <MonthGrid
      cells={buildMonthGrid(place.year, place.month, today)}
      byDate={byDate}
      selectedKey={place.day}
      onSelectDay={(day) => {
        // Only the day changes. A tap on February 1 in the grid of January selects it and opens
        // its sheet, but the grid stays on January.
        setPlace({ ...place, day });
        setOpenDay(day);
      }}
    />
  ) : (
    <>
      {place.view === 'week' && (
        <WeekStrip
          selectedKey={place.day}
          byDate={byDate}
          onSelectDay={(day) => setPlace(placeOf(day, 'week'))}
        />
      )}
      <DayTimeline
        date={place.day}
        items={itemsOf(place.day)}
        bottomPad={tabBarSpace}
        onPressItem={openItemOf}
      />
    </>
  );

  // Switching between the month and another view changes the parent of `head` and so mounts it
  // anew. The search text and the chosen calendar survive because they are state of this
  // component.
  return (
    <Screen>
      {place.view === 'month' ? (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          contentContainerStyle={styles.month}
          refreshControl={
            <RefreshControl {...refreshLook} refreshing={refreshing} onRefresh={refetch} />
          }
        >
          {head}
          {calendar}
        </ScrollView>
      ) : (
        <>
          {head}
          {calendar}
        </>
      )}

      {/* The sheets stay even if the calendar shows an error: a lost connection mustn't close them. */}
      <DayView
        date={openDay}
        items={itemsOf(openDay ?? '')}
        onClose={() => setOpenDay(null)}
        onPrevDay={() => turnTo(addDays(openDay!, -1))}
        onNextDay={() => turnTo(addDays(openDay!, 1))}
        onPressItem={(item) => {
          // The day sheet gives way to the item's sheet, so the two aren't open together.
          setOpenDay(null);
          openItemOf(item);
        }}
      />
      <ItemDetailSheet
        item={openItem}
        canEdit={openItem !== null && mayEdit(user, openItem)}
        onClose={() => setOpenKey(null)}
        onOpenOrder={(id) => router.push(`/orders/${id}`)}
        // Close the sheet only if it still shows this item: the user may have opened another during the
        // save.
        onStatusChanged={() => setOpenKey((now) => (now === openKey ? null : now))}
      />
      <NewEventModal visible={adding} defaultDate={place.day} onClose={() => setAdding(false)} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  month: { flexGrow: 1, paddingBottom: tabBarSpace },
  nothing: { marginBottom: spacing.sm, textAlign: 'center' },
});
