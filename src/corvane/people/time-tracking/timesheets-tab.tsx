/*
 * Loads one page of time entries for a chosen period and search text, and lists them between the
 * key figures and a footer with totals. The range, the search text and the page are local state
 * that feeds the query's parameters. The sheet that comes back supplies all three parts: its
 * `kpis` the figures, its entries the rows, and the whole sheet the footer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dayOfKey } from '@/core/dates/day-key';
import { useToday } from '@/core/dates/use-today';
import { useDebounce } from '@/core/query/use-debounce';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { spacing } from '@/corvane/kit/theme/tokens';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { Segmented } from '@/corvane/kit/ui/segmented';

import { getDateRange, type TimeRange } from './date-range';
import { EntryRow } from './entry-row';
import { KpiCard } from './kpi-card';
import { PER_PAGE, readTimesheet, type TimesheetKpis } from './timesheet';
import { TimesheetFooter } from './timesheet-footer';

const RANGES = (['Day', 'Week', 'Month'] as const).map((key) => ({ key, label: key }));

/** The timesheets of the staff, for a day, a week or a month. */
export function TimesheetsTab() {
  const [range, setRange] = useState<TimeRange>('Week');
  const [searchText, setSearchText] = useState('');
  // Counts from 1. It must return to 1 whenever the range or the search changes, since the new
  // result may have fewer pages than the old one.
  const [page, setPage] = useState(1);
  // The delay of 400 ms spares a request for each keystroke. Trimming makes a text of spaces count
  // as no search.
  const search = useDebounce(searchText, 400).trim();
  // `?? undefined` turns a null day into an omitted argument, which `getDateRange` accepts.
  const days = getDateRange(range, dayOfKey(useToday()) ?? undefined);

  // An empty search adds no parameter at all, because spreading an empty string adds no keys.
  const query = useQuery(
    'admin/time-entries/timesheet',
    { ...days, page, per_page: PER_PAGE, ...(search && { search }) },
    readTimesheet,
  );
  const { data: sheet } = query;
  // The list needs rows, not a sheet, so the entries take the place of the query's data. Null
  // still tells a sheet that hasn't loaded from one without entries.
  const list = rowsOfQuery({ ...query, data: sheet?.entries ?? null });

  return (
    <RowList
      list={list}
      renderRow={(entry) => <EntryRow entry={entry} />}
      loading="Loading timesheets…"
      empty="No time entries found for this period"
      emptyIcon="time-outline"
      view={`${range} ${search} ${page}`}
      header={
        <>
          <Figures kpis={sheet?.kpis} />
          <Segmented
            options={RANGES}
            value={range}
            onChange={(chosen) => {
              setRange(chosen);
              // Set in the same handler as the range, so React renders both changes together and
              // the new range isn't queried with the old page.
              setPage(1);
            }}
          />
          <SearchBar
            placeholder="Search employee..."
            value={searchText}
            onChangeText={(typed) => {
              setSearchText(typed);
              // Takes effect at once, while `search` only follows after the delay.
              setPage(1);
            }}
          />
        </>
      }
      footer={
        sheet &&
        list.items.length > 0 && <TimesheetFooter sheet={sheet} page={page} onPage={setPage} />
      }
    />
  );
}

/** Shows dashes until the figures load, since zeros would mean that nobody worked. */
const Figures = ({ kpis }: { kpis?: TimesheetKpis }) => (
  <View style={styles.figures}>
    <KpiCard label="Hours Today" value={kpis?.today_hours ?? '—'} />
    <KpiCard label="Hours This Week" value={kpis?.week_hours ?? '—'} />
    <KpiCard label="Active Now" value={kpis?.active_now ?? '—'} />
    <KpiCard label="On Break" value={kpis?.on_break ?? '—'} tone="warning" />
  </View>
);

const styles = StyleSheet.create({
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
  },
});
