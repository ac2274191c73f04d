/*
 * Fetches the time entries once and reads two things from the answer: the user's open entry, shown
 * in a card above the list, and the recent entries, which become its rows. Clocking in or out
 * doesn't happen here, as the button only navigates to the time clock.
 */
import { StyleSheet, Text, View } from 'react-native';

import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';

import {
  entryDurationSeconds,
  formatDateTime,
  formatDuration,
  selectMyClock,
  selectRecentEntries,
} from './clock-view';

/** Shows whether the user is clocked in, and the recent time entries. A button opens the time clock. */
export function CheckinTab() {
  // `readClock` shapes the answer, so `data` holds `mine` and `recent` instead of the raw
  // response.
  const query = useQuery('admin/time-entries', { per_page: 25, page: 1 }, readClock);
  const { data } = query;
  // The list expects rows as its data, so `recent` replaces the pair while the rest of the query
  // state is kept. Until data arrives the header is left out, so "Not clocked in" isn't claimed
  // before the answer is known.
  return (
    <RowList
      list={rowsOfQuery({ ...query, data: data && data.recent })}
      header={data && <Clock mine={data.mine} />}
      loading="Loading time entries…"
      empty="No time entries yet"
      emptyIcon="time-outline"
      renderRow={(entry) => <RecentEntry entry={entry} />}
    />
  );
}

const readClock = (answer: unknown) => ({
  mine: selectMyClock(answer),
  recent: selectRecentEntries(answer),
});

/**
 * Everything here hinges on `mine`: an entry means clocked in, null means not. A null also works
 * as a style, since React Native skips empty values in style lists.
 */
function Clock({ mine }: { mine: ClockEntry | null }) {
  const router = useRouter();
  // Both button labels lead to the same screen, whatever the state.
  const openClock = () => router.push('/time-tracking');
  return (
    <>
      <ListCard style={mine && styles.working}>
        <Icon
          name={mine ? 'radio-button-on' : 'pause-circle-outline'}
          size={26}
          color={mine ? colors.text : colors.textMuted}
        />
        <View style={styles.texts}>
          <Text style={text.name}>{mine ? 'Clocked in' : 'Not clocked in'}</Text>
          <Text style={text.muted}>
            {mine ? `Working since ${formatDateTime(mine.check_in)}` : 'Tap below to open My Clock'}
          </Text>
        </View>
      </ListCard>
      <Button
        title={mine ? 'Check Out in My Clock' : 'Check In in My Clock'}
        icon={mine ? 'stop' : 'play'}
        kind={mine ? 'danger' : 'primary'}
        style={[styles.button, mine && styles.checkOut]}
        onPress={openClock}
      />
      <View style={styles.label}>
        <SectionTitle>Recent entries</SectionTitle>
      </View>
    </>
  );
}

/**
 * An entry without a check-out counts as in progress. If it has no server total either, its
 * duration runs up to the moment of rendering and moves on only with the next render. With a total
 * of 00:45:00, an entry from 14:00 to 15:00 shows 45m, not 1h.
 */
export function RecentEntry({ entry }: { entry: ClockEntry }) {
  const { check_in, check_out, status } = entry;
  return (
    <ListCard>
      <Icon name="time-outline" size={20} color={colors.textMuted} />
      <View style={styles.texts}>
        <Text style={text.smallName}>{formatDateTime(check_in)}</Text>
        <Text style={text.small}>
          {check_out ? `Until ${formatDateTime(check_out)}` : 'In progress'}
        </Text>
      </View>
      <View style={styles.right}>
        <Text style={text.smallName}>{formatDuration(entryDurationSeconds(entry))}</Text>
        <StatusBadge status={status} />
      </View>
    </ListCard>
  );
}

/**
 * `minWidth: 0` lets the text column shrink, so long texts wrap instead of pushing the right
 * column out.
 */
const styles = StyleSheet.create({
  working: { borderColor: colors.text },
  texts: { flex: 1, minWidth: 0 },
  button: { marginHorizontal: spacing.lg, marginTop: spacing.xs },
  checkOut: { borderColor: colors.danger, backgroundColor: colors.surface2 },
  label: { marginHorizontal: spacing.lg, marginTop: spacing.xl, marginBottom: spacing.sm },
  right: { alignItems: 'flex-end', gap: spacing.xs },
});
