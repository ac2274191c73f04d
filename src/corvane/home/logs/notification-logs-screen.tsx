/*
 * Shows the notification log as a list of rows under a header. The fetched log goes to the list,
 * and for each entry the helpers of `entry-texts` derive the title, details, icon and colour that
 * `LogRow` draws.
 */
import { quietRows, rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { fetchNotificationLogs } from './api';
import { channelIcon, deliveryColor, deliveryDetails, deliveryTitle } from './entry-texts';
import { LogRow } from './log-row';

export function NotificationLogsScreen() {
  // The fetch function is passed without being called, so the hook decides when it runs.
  const log = useFetched(
    ['notification log'],
    fetchNotificationLogs,
    'Could not load notification logs.',
  );
  // The status is used twice: as it was recorded for the row's text, and through `deliveryColor`
  // for its colour.
  return (
    <Screen>
      <ScreenHeader title="Notification Logs" fallbackHref="/settings" />
      <RowList
        list={quietRows(rowsOfQuery(log))}
        loading="Loading logs…"
        empty="No notification logs"
        emptyIcon="file-tray-outline"
        bottomSpace={spacing.xxl}
        renderRow={(entry) => (
          <LogRow
            mark={<Icon name={channelIcon(entry.channel)} size={20} color={colors.textSecondary} />}
            title={deliveryTitle(entry)}
            details={deliveryDetails(entry)}
            problem={entry.error}
            state={entry.status}
            color={deliveryColor(entry.status)}
          />
        )}
      />
    </Screen>
  );
}
