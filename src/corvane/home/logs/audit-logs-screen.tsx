/*
 * Shows the audit log as a list of rows, each with a coloured bar. `fetchAuditLogs` resolves even
 * when the server refuses access, so a refusal arrives here as an empty list with `forbidden` set,
 * and only the empty state's text and icon tell the two apart.
 */
import { StyleSheet, View } from 'react-native';

import { quietRows, rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { spacing } from '@/corvane/kit/theme/tokens';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { fetchAuditLogs } from './api';
import { actionColor, auditDetails, auditTitle } from './entry-texts';
import { LogRow } from './log-row';

export function AuditLogsScreen() {
  const log = useFetched(['audit log'], fetchAuditLogs, 'Could not load audit logs.');
  // Before the first answer `logs` is null, not an empty array. This keeps "nothing loaded yet"
  // distinct from "no entries".
  const { logs = null, forbidden = false } = log.data ?? {};
  return (
    <Screen>
      <ScreenHeader title="Audit Log" fallbackHref="/settings" />
      <RowList
        list={quietRows(rowsOfQuery({ ...log, data: logs }))}
        loading="Loading audit log…"
        empty={forbidden ? 'Admin access required' : 'No audit entries'}
        emptyIcon={forbidden ? 'lock-closed-outline' : 'document-text-outline'}
        bottomSpace={spacing.xxl}
        renderRow={(entry) => {
          // Computed once per row, so that the bar and the state label have the same colour.
          const color = actionColor(entry.action);
          return (
            <LogRow
              mark={<View style={[styles.bar, { backgroundColor: color }]} />}
              title={auditTitle(entry)}
              details={auditDetails(entry)}
              state={entry.action}
              color={color}
            />
          );
        }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch', width: 3, borderRadius: 2 },
});
