import { recordIn } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import type { DailyReport, Payload } from './report';
import { PM } from './texts';

/** The API path of a daily report. Omit `id` for the signed-in user's report of today. */
export const reportPath = (id?: number): string =>
  id ? path`admin/reports/daily/${id}` : 'admin/reports/daily';

export async function fetchDailyReport(id: number): Promise<DailyReport> {
  return unwrap((await api.get(reportPath(id))).data);
}

export async function saveDailyReportDraft(id: number, payload: Payload): Promise<DailyReport> {
  return unwrap((await api.put(reportPath(id), { payload })).data);
}

export async function submitDailyReport(id: number): Promise<DailyReport> {
  return unwrap((await api.post(`${reportPath(id)}/submit`)).data);
}

/**
 * Gets the report from a response, which may nest it in up to two `data` fields. Throws if it isn't
 * there.
 */
export function unwrap(body: unknown): DailyReport {
  const report = recordIn<DailyReport>(recordIn(body));
  if (typeof report.id !== 'number') throw new Error(PM.unreadable);
  return report;
}
