import { fieldsOf, isRecord, recordsOf } from '@/core/api/answers';
import { parseServerDate } from '@/core/dates/server-date';
import { english } from '@/corvane/kit/format/time-labels';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';
import { timeStringToSeconds } from '@/corvane/records/time/durations';

type Time = string | null | undefined;

/** The user's open time entry, or null if they aren't clocked in. */
export function selectMyClock(answer: unknown): ClockEntry | null {
  const { checkInout } = rootOf(answer);
  return isRecord(checkInout) ? (checkInout as ClockEntry) : null;
}

export const selectRecentEntries = (answer: unknown): ClockEntry[] =>
  recordsOf(rootOf(answer).checkInOutData);

function rootOf(answer: unknown) {
  const { data } = fieldsOf(answer);
  return isRecord(data) ? data : fieldsOf(answer);
}

/** A time entry's duration in seconds. Prefers the server's total, since only that leaves out the breaks. */
export const entryDurationSeconds = (entry: ClockEntry): number =>
  timeStringToSeconds(entry.total_hours_worked) || elapsedSeconds(entry.check_in, entry.check_out);

/** The seconds from one time to another, or until now. */
export function elapsedSeconds(start: Time, end?: Time): number {
  const from = parseServerDate(start);
  const to = end ? parseServerDate(end) : new Date();
  return from && to ? Math.max(0, Math.floor((to.getTime() - from.getTime()) / 1000)) : 0;
}

/** Formats a duration as "1h 5m", "8h" or "< 1m". */
export function formatDuration(seconds: number | string | null | undefined): string {
  const total = Number(seconds ?? NaN);
  if (!(total >= 0)) return '—';
  const minutes = Math.floor(total / 60);
  const parts = [
    [Math.floor(minutes / 60), 'h'],
    [minutes % 60, 'm'],
  ] as const;
  const shown = parts.filter(([count]) => count > 0).map((part) => part.join(''));
  return shown.join(' ') || '< 1m';
}

/** Formats a time as "Jan 5, 2:03 PM", or as a dash if it is missing. */
export function formatDateTime(time: Time): string {
  const date = parseServerDate(time);
  return date ? english(date, MOMENT) : '—';
}

const MOMENT: Intl.DateTimeFormatOptions = {
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
};
