import { toDateKey } from '@/core/dates/day-key';

export type TimeRange = 'Day' | 'Week' | 'Month';

/**
 * The first and last date of the current day, week (from Sunday) or month, in the device's time
 * zone.
 */
export function getDateRange(range: TimeRange, now = new Date()): { from: string; to: string } {
  const [year, month, today] = [now.getFullYear(), now.getMonth(), now.getDate()];
  const sunday = today - now.getDay();
  const [first, last] = {
    Day: [today, today],
    Week: [sunday, sunday + 6],
    // Day 0 of the next month is the last day of this month.
    Month: [1, new Date(year, month + 1, 0).getDate()],
  }[range] as [number, number];
  const keyOf = (day: number) => toDateKey(new Date(year, month, day));
  return { from: keyOf(first), to: keyOf(last) };
}
