import { toDateKey } from '@/core/dates/day-key';
import { formatDateAs } from '@/core/format/formatters';

export const WEEKDAY_LABELS = ['S', 'M', 'T', 'W', 'T', 'F', 'S'];

export type MonthGridCell = { dateKey: string; day: number; inMonth: boolean; isToday: boolean };

/**
 * The days that a calendar shows for a month: six weeks, from the Sunday on or before the 1st.
 * `month` counts from 0.
 */
export function buildMonthGrid(
  year: number,
  month: number,
  today = toDateKey(new Date()),
): MonthGridCell[] {
  const weekday = new Date(year, month, 1).getDay();
  return Array.from({ length: 42 }, (_, i) => {
    const date = new Date(year, month, 1 - weekday + i);
    const dateKey = toDateKey(date);
    return {
      dateKey,
      day: date.getDate(),
      inMonth: date.getMonth() === month,
      isToday: dateKey === today,
    };
  });
}

/** Formats a month as "January 2026". */
export function monthTitle(year: number, month: number): string {
  return formatDateAs(new Date(year, month, 1), 'en-US', { month: 'long', year: 'numeric' });
}
