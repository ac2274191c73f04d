import { useRouteTexts } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { Empty } from '@/corvane/kit/ui/state-views';

import { reportPath, unwrap } from './api';
import { PM } from './texts';

export function DailyReportScreen() {
  const asked = parseInt(useRouteTexts().report_id ?? '', 10);
  const query = useQuery(reportPath(asked > 0 ? asked : null), undefined, unwrap);
  return (
    <Screen>
      <ScreenHeader title={PM.screenTitle} fallbackHref="/" />
      <RecordView query={query} loading={PM.loading}>
        {(report) => <Empty label={report.report_date ?? undefined} />}
      </RecordView>
    </Screen>
  );
}
