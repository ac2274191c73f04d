import { parseServerDate, toDay } from './server-date';

const DAY_KEY = /^\d{4}-\d\d-\d\d$/;

/** A day on the device's calendar, such as 2026-01-03. An empty text stands for no day. */
export function toDateKey(date: Date): string {
  const twoDigits = (n: number) => String(n).padStart(2, '0');
  return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
}

/**
 * The day of something that takes all day, or an empty text. It begins at midnight where it was written:
 * on another device's clock that is late on the day before, or in the morning.
 */
export function allDayKey(start: string | null | undefined): string {
  const date = toDay(start);
  if (!date) return '';
  if (date.getHours() === 0) return toDateKey(date);
  // Midnight anywhere from the Gulf to Hawaii.
  return new Date(date.getTime() + 4 * 3_600_000).toISOString().slice(0, 10);
}

/** The beginning of a key's day, or null for a text that names no day. */
export function dayOfKey(key: string): Date | null {
  return DAY_KEY.test(key) ? parseServerDate(key) : null;
}

/** The day so many days later or earlier. It counts on the calendar: not every day has 24 hours. */
export function addDays(key: string, days: number): string {
  const day = dayOfKey(key);
  if (!day) return key;
  day.setDate(day.getDate() + days);
  return toDateKey(day);
}
