import { dataOf, fieldsOf, recordsOf } from '@/core/api/answers';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';

export type TimesheetKpis = {
  /** The hours worked today, as HH:MM:SS. `week_hours` has the same format. */
  today_hours: string;
  week_hours: string;
  active_now: number;
  on_break: number;
};

export type TimesheetPage = {
  entries: ClockEntry[];
  kpis: TimesheetKpis;
  meta: Partial<Record<'page' | 'per_page' | 'total' | 'last_page', number>>;
};

export const PER_PAGE = 15;

const NO_FIGURES = { today_hours: '00:00:00', week_hours: '00:00:00', active_now: 0, on_break: 0 };

export function readTimesheet(body: unknown): TimesheetPage {
  const { entries, kpis, meta } = dataOf<Record<keyof TimesheetPage, unknown>>(body);
  return {
    entries: recordsOf<ClockEntry>(entries),
    kpis: { ...NO_FIGURES, ...fieldsOf(kpis) },
    meta: fieldsOf(meta),
  };
}

export const lastPageOf = ({ meta }: TimesheetPage): number => meta.last_page ?? 1;

/**
 * The range of entries on a page, such as "Showing 16–30 of 40 entries". Null if there is only one
 * page.
 */
export function pageLabel(sheet: TimesheetPage, asked: number): string | null {
  if (lastPageOf(sheet) <= 1) return null;
  const { page = asked, per_page = PER_PAGE, total = sheet.entries.length } = sheet.meta;
  const first = (page - 1) * per_page + 1;
  return `Showing ${first}–${Math.min(page * per_page, total)} of ${total} entries`;
}
