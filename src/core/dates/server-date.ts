import { textOf } from '@/core/api/answers';

/** A date in a record or on a screen. Null, undefined, an empty string and 0 mean no date. */
export type DateInput = string | number | Date | null | undefined;

const SERVER_DATE =
  /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d)(?::(\d\d)(?:\.(\d+))?)?(?: ?(Z|[+-]\d\d:?\d\d))?)?$/i;

/**
 * Parses the server's dates. A date-time without a zone is in UTC. A date without a time is that
 * day on the device's calendar, so that all devices show the same day. Doesn't use `Date.parse`,
 * which reads unusual formats differently on the phone and in browsers.
 */
export function parseServerDate(text: string | null | undefined): Date | null {
  const match = SERVER_DATE.exec(textOf(text).trim());
  if (!match) return null;
  const [, date, time = '00:00', seconds = '00', fraction = '', zone] = match;

  const wallClock = `${date}T${time}:${seconds}`;
  const [year = 0, month = 0, day = 0, ...clock] = wallClock.split(/\D/).map(Number);
  const instant = Date.UTC(year, month - 1, day, ...clock);
  // Reject dates such as 30 February, which would silently become a day in March.
  if (new Date(instant).toISOString().slice(0, 19) !== wallClock) return null;

  if (!match[2]) return new Date(year, month - 1, day);
  if (!zone) return new Date(instant);
  return new Date(instant + Number(fraction.slice(0, 3).padEnd(3, '0')) - offset(zone));
}

/** Converts a zone such as "Z", "+05:30" or "-0700" to its offset from UTC, in ms. */
function offset(zone: string): number {
  if (/z/i.test(zone)) return 0;
  const hours = Number(zone.slice(0, 3));
  const minutes = Number(zone[0] + zone.slice(-2));
  return (hours * 60 + minutes) * 60_000;
}

const UTC_MIDNIGHT = /[T ]00:00(:00(\.0+)?)?( ?(Z|[+-]00:?00))?$/i;

/**
 * The day of a date whose time has no meaning, such as a deadline. Some servers send such a day as
 * midnight in UTC, which in America is still the day before.
 */
export const toDay = (input: DateInput): Date | null =>
  toDate(typeof input === 'string' ? input.trim().replace(UTC_MIDNIGHT, '') : input);

export function toDate(input: DateInput): Date | null {
  if (!input) return null;
  if (typeof input === 'string') return parseServerDate(input);
  const date = new Date(input);
  return Number.isNaN(date.getTime()) ? null : date;
}
