import { isAxiosError } from 'axios';

import { fieldsOf } from '@/core/api/answers';
import { errorMessage, httpStatus } from '@/core/api/errors';

/** The daily report that the user has to submit before the server accepts a clock action. */
export type DailyReportRequirement = { reportId: number | null; reportDate: string | null };

export const actionErrorMessage = (failure: unknown): string =>
  errorMessage(failure, 'Action failed');

/** Whether a clock action failed because the user hasn't consented to location reporting yet. */
export const isConsentRequiredError = (failure: unknown): boolean => httpStatus(failure) === 428;

export function readDailyReportRequirement(failure: unknown): DailyReportRequirement | null {
  if (!isAxiosError(failure) || failure.response?.status !== 409) return null;
  const top = fieldsOf(failure.response.data);
  const inner = fieldsOf(top.data);
  if (![top.error, inner.error].includes('daily_report_required')) return null;

  const { report_id, report_date } = { ...inner, ...top };
  const id = typeof report_id === 'number' ? report_id : parseInt(String(report_id), 10);
  return {
    reportId: Number.isFinite(id) && id > 0 ? id : null,
    reportDate: typeof report_date === 'string' && report_date.trim() ? report_date : null,
  };
}

export function dailyReportRoute(report?: DailyReportRequirement | null) {
  const params: { report_id?: string; date?: string } = {};
  if (report?.reportId) params.report_id = String(report.reportId);
  if (report?.reportDate) params.date = report.reportDate;
  return { pathname: '/reports/daily' as const, params };
}
