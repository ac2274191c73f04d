import { toDate, type DateInput } from '@/core/dates/server-date';
import { secondsToTimeString } from '@/corvane/records/time/durations';

/** Formats the time from `start` to `end`, or until now, as "1d 01:01:01". Null without a start. */
export function formatElapsed(
  start: DateInput,
  end?: DateInput,
  now: number | Date = Date.now(),
): string | null {
  const from = toDate(start);
  const to = end ? toDate(end) : new Date(now);
  if (!from || !to) return null;
  const seconds = Math.max(0, Math.floor((to.getTime() - from.getTime()) / 1000));
  const days = Math.floor(seconds / 86_400);
  const clock = secondsToTimeString(seconds % 86_400);
  return days > 0 ? `${days}d ${clock}` : clock;
}
