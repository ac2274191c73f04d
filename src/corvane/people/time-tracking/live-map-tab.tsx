/*
 * Fetches the active time entries, maps each to a row's data and lists them under a header with
 * the count, the time of reading and a legend. `readEmployees` returns the rows and the reading
 * time together, so both always belong to the same response. The timer and the Refresh button
 * share one `refetch`.
 */
import { StyleSheet, Text, View } from 'react-native';

import { api } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { formatMessageTime } from '@/corvane/kit/format/time-labels';
import { counted } from '@/corvane/kit/format/words';
import { useWhileInFront } from '@/corvane/kit/navigation/use-while-in-front';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { RowList } from '@/corvane/kit/ui/row-list';
import { text } from '@/corvane/kit/ui/styles';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';

import { mapEmployee } from './live-employee';
import { LiveEmployeeRow } from './live-employee-row';
import { StatusDot } from './status-dot';

/**
 * Position ages are worked out once per fetch and stand still in between, so this interval also
 * sets how closely labels such as "5m ago" follow the time.
 */
const REFRESH_MS = 30_000;

/** Lists the staff who are clocked in, with their last reported positions. */
export function LiveMapTab() {
  // `readEmployees` is declared further down, which works because it is first used when the
  // component renders, after the whole module has run.
  const query = useFetched(['live map'], readEmployees, (failure) =>
    errorMessage(failure, 'Failed to load'),
  );
  const { data, refreshing, refetch } = query;
  useWhileInFront(true, refetch, REFRESH_MS);

  // The list expects plain rows, so the employees are taken out of the fetched object and
  // everything else in the query is passed on. Null means nothing has been read yet, unlike an
  // empty array. The header depends on `data` and not on the number of rows, so it is still
  // supplied, with its Refresh button, when nobody is clocked in.
  return (
    <RowList
      list={rowsOfQuery({ ...query, data: data?.employees ?? null })}
      renderRow={(employee) => <LiveEmployeeRow employee={employee} />}
      loading="Loading live map…"
      empty="No active employees right now"
      emptyIcon="location-outline"
      header={
        data && (
          <View style={styles.header}>
            <View style={styles.line}>
              <View style={styles.title}>
                <Text style={text.heading} role="heading">
                  Employee Locations
                </Text>
                <Text style={text.muted}>{counted(data.employees.length, 'active employee')}</Text>
              </View>
              <Button
                title={refreshing ? 'Refreshing…' : 'Refresh'}
                icon="refresh"
                kind="secondary"
                compact
                disabled={refreshing}
                onPress={refetch}
              />
            </View>
            <Text style={text.small}>{`List refreshed ${data.readAt}`}</Text>
            <View style={styles.legend}>
              <StatusDot active label="Active" />
              <StatusDot active={false} label="On Break" />
            </View>
          </View>
        )
      }
    />
  );
}

/**
 * Fetches the staff who are clocked in. The ages of their positions are calculated here and not in
 * a `select`, which wouldn't run again for an unchanged response.
 */
const readEmployees = async () => ({
  employees: listOf<ClockEntry>((await api.get('admin/time-entries/active')).data).map(mapEmployee),
  readAt: formatMessageTime(new Date().toISOString()),
});

const styles = StyleSheet.create({
  header: { gap: spacing.sm, marginHorizontal: spacing.lg, marginBottom: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
  legend: { flexDirection: 'row', gap: spacing.lg },
});
