import { parseServerDate } from './server-date';

const DAY_KEY = /^\d{4}-\d\d-\d\d$/;

/** A day on the device's calendar, such as 2026-01-03. An empty text stands for no day. */
export function toDateKey(date: Date): string {
  const twoDigits = (n: number) => String(n).padStart(2, '0');
  return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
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
