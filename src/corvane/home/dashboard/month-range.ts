import { formatDateAs } from '@/core/format/formatters';

export type MonthRange = { startDate: string; endDate: string; label: string };

/** The month so many months from the current one, by the device's calendar. */
export function monthRange(offset = 0): MonthRange {
  const today = new Date();
  const first = new Date(today.getFullYear(), today.getMonth() + offset, 1);
  const last = new Date(first.getFullYear(), first.getMonth() + 1, 0);
  return { startDate: dayOf(first), endDate: dayOf(last), label: monthLabel(first) };
}

/** "March 2026" of a day written 2026-03-01; nothing where it names no month. */
export function monthLabelOf(day: string): string | undefined {
  const [year, month] = day.split('-').map(Number);
  return year && month ? monthLabel(new Date(year, month - 1, 1)) : undefined;
}

const monthLabel = (date: Date) => formatDateAs(date, 'en-US', { month: 'long', year: 'numeric' });

const dayOf = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
