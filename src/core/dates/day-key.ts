import { parseServerDate, toDay } from './server-date';

const DAY_KEY = /^\d{4}-\d\d-\d\d$/;

/** Formats a date as the day on the device's calendar, such as 2026-01-03. */
export function toDateKey(date: Date): string {
  const twoDigits = (n: number) => String(n).padStart(2, '0');
  return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
}

/**
 * The day of an all-day event, or an empty string without a start. The server stores midnight in
 * the creator's time zone, which on another device can be late on the day before or in the morning.
 */
export function allDayKey(start: string | null | undefined): string {
  const date = toDay(start);
  if (!date) return '';
  if (date.getHours() === 0) return toDateKey(date);
  // Adding four hours makes midnight in any time zone from the Gulf to Hawaii fall on the right UTC
  // day.
  return new Date(date.getTime() + 4 * 3_600_000).toISOString().slice(0, 10);
}

/** The start of a day such as 2026-01-03, or null for any other text. */
export function dayOfKey(key: string): Date | null {
  return DAY_KEY.test(key) ? parseServerDate(key) : null;
}

/**
 * The day that is `days` days later, or earlier if negative. Counts calendar days, since not every
 * day has 24 hours.
 */
export function addDays(key: string, days: number): string {
  const day = dayOfKey(key);
  if (!day) return key;
  day.setDate(day.getDate() + days);
  return toDateKey(day);
}
