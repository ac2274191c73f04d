import { toDateKey } from '@/core/dates/day-key';
import { monthTitle } from '@/corvane/kit/format/month-grid';

export type MonthRange = { startDate: string; endDate: string; label: string };

/** The month `offset` months from the current one, by the device's calendar. */
export function monthRange(offset = 0): MonthRange {
  const today = new Date();
  const first = new Date(today.getFullYear(), today.getMonth() + offset, 1);
  const last = new Date(first.getFullYear(), first.getMonth() + 1, 0);
  return {
    startDate: toDateKey(first),
    endDate: toDateKey(last),
    label: monthTitle(first.getFullYear(), first.getMonth()),
  };
}

/** Formats a date such as 2026-03-01 as "March 2026". Undefined if the date is invalid. */
export function monthLabelOf(day: string): string | undefined {
  const [year, month] = day.split('-').map(Number);
  return year && month ? monthTitle(year, month - 1) : undefined;
}
