/*
 * Feeds hand-made Axios errors to the parser of refused clock actions, and checks the route built
 * from its result. No request is sent.
 */
import { AxiosError, type AxiosResponse } from 'axios';

import { dailyReportRoute, readDailyReportRequirement } from './refusals';

const refusal = (status: number, data: object) =>
  new AxiosError('', '', undefined, undefined, { status, data } as AxiosResponse);
const error = 'daily_report_required';

// "12abc" gives 12 because `parseInt` stops at the first letter. In the third row the outer null
// wins over the nested 12, since outer fields are spread last.
test.each([
  [{ error, report_id: '12', report_date: ' 2025-03-05' }, 12, ' 2025-03-05'],
  [{ data: { error, report_id: '12abc', report_date: '  ' } }, 12, null],
  [{ report_id: null, data: { error, report_id: 12 } }, null, null],
  [{ error, report_id: -3 }, null, null],
])('%j', (body, reportId, reportDate) =>
  expect(readDailyReportRequirement(refusal(409, body))).toEqual({ reportId, reportDate }),
);

// Status 409 and the error code must both be present.
test.each([
  [409, { error: 'other' }],
  [422, { error }],
])('%p %j asks for no report', (status, body) =>
  expect(readDailyReportRequirement(refusal(status, body))).toBeNull(),
);

test('the way to the report names what is known of it', () => {
  const pathname = '/reports/daily';
  expect(dailyReportRoute({ reportId: 12, reportDate: null })).toEqual({
    pathname,
    params: { report_id: '12' },
  });
  expect(dailyReportRoute()).toEqual({ pathname, params: {} });
});
