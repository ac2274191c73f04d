import { useState } from 'react';

import { spanishMessage } from '@/core/api/errors';
import { useRouteTexts } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useGoBack } from '@/corvane/kit/navigation/use-go-back';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { secondsToHm } from '@/corvane/records/time/durations';

import { reportPath, unwrap } from './api';
import { Notice } from './notice';
import { PRODUCTION_MANAGER_ROLE, type DailyReport } from './report';
import { ReportForm } from './report-form';
import { PM } from './texts';

const whyNotOpened = (failure: unknown) => spanishMessage(failure, PM.loadFailed);

/** The daily report of the production manager. Submitting it also clocks them out. */
export function DailyReportScreen() {
  // Reads the number at the start of the route's report id. Without one, today's report is shown.
  const asked = parseInt(useRouteTexts().report_id ?? '', 10);
  const path = reportPath(asked > 0 ? asked : undefined);
  const query = useQuery(path, undefined, unwrap, whyNotOpened);
  return (
    <Screen>
      <ScreenHeader title={PM.screenTitle} fallbackHref="/" />
      <RecordView query={query} loading={PM.loading} missing={PM.loadFailed}>
        {(report) =>
          report.role === PRODUCTION_MANAGER_ROLE ? (
            <ManagersReport report={report} />
          ) : (
            <Notice icon="desktop-outline" title={PM.otherRoleTitle} body={PM.otherRoleBody} />
          )
        }
      </RecordView>
    </Screen>
  );
}

function ManagersReport({ report }: { report: DailyReport }) {
  const goBack = useGoBack('/');
  /** The seconds worked in the shift. Null until the report has been submitted. */
  const [worked, setWorked] = useState<number | null>(null);
  if (worked === null) return <ReportForm report={report} onSubmitted={setWorked} />;
  return (
    <Notice
      icon="checkmark-circle-outline"
      title={PM.shiftClosedTitle}
      body={worked > 0 ? PM.shiftClosedBody(secondsToHm(worked)) : PM.shiftClosedNoHours}
      action={PM.done}
      onPress={goBack}
    />
  );
}
