/*
 * Sums up the loaded page of a timesheet and lets the user step through the pages. The totals are
 * computed here from the page's entries, while the number of pages comes from the server's `meta`.
 * The parent owns the page number: a button only passes the wanted one to `onPage`, and the new
 * sheet comes back through the props.
 */
import { StyleSheet, Text, View } from 'react-native';

import { formatMoney } from '@/corvane/kit/format/money';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { text } from '@/corvane/kit/ui/styles';
import { secondsToTimeString } from '@/corvane/records/time/durations';

import { lastPageOf, pageLabel, type TimesheetPage } from './timesheet';
import { timesheetTotals } from './worked-time';

type Props = { sheet: TimesheetPage; page: number; onPage: (page: number) => void };

/** The end of a timesheet page: total hours and pay, and buttons for the other pages. */
export function TimesheetFooter({ sheet, page, onPage }: Props) {
  const { totalSeconds, totalPay } = timesheetTotals(sheet.entries);
  const lastPage = lastPageOf(sheet);
  // Null for a single page, which leaves the line out. `page` is only the fallback for a `meta`
  // without a page number.
  const label = pageLabel(sheet, page);
  // With several pages the sums cover just the entries shown, so the labels must say so. A sheet
  // without `last_page` counts as one page and gets "Total Hours".
  const scope =
    lastPage > 1 ? ['This Page — Hours', 'This Page — Pay'] : ['Total Hours', 'Total Pay'];
  return (
    <>
      <Card>
        <Text style={text.name}>{`${scope[0]}: ${secondsToTimeString(totalSeconds)}`}</Text>
        <Text style={text.name}>{`${scope[1]}: ${formatMoney(totalPay)}`}</Text>
        {label && <Text style={text.small}>{label}</Text>}
      </Card>
      {lastPage > 1 && (
        <View style={styles.pager}>
          <Button
            title="Prev"
            kind="secondary"
            disabled={page <= 1}
            onPress={() => onPage(page - 1)}
          />
          <Text style={text.detail}>{`Page ${page} of ${lastPage}`}</Text>
          <Button
            title="Next"
            kind="secondary"
            disabled={page >= lastPage}
            onPress={() => onPage(page + 1)}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  pager: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: spacing.lg,
  },
});
