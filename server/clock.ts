import { parseServerDate } from '@/core/dates/server-date';

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The time zone of most sample users, and of Marta's workshop. */
export const HOME_ZONE = 'America/Mexico_City';

/** The time zone of the firm's store and factories. */
export const FIRM_ZONE = 'America/Chicago';

let ahead = 0;

/** Sets the clock of all servers in this process. It starts at `to`, or else at the real time. */
export function setClock(to?: string) {
  ahead = to ? Date.parse(to) - Date.now() : 0;
}

const now = () => Date.now() + ahead;

/** The time `age` milliseconds ago, in ISO format. */
export const ago = (age = 0) => new Date(now() - age).toISOString();

/** The UTC time `age` milliseconds ago without a zone suffix, a format that some responses use. */
export const serverTime = (age = 0) => bareTime(ago(age));

/** Converts an ISO timestamp to `YYYY-MM-DD HH:MM:SS`. */
export const bareTime = (at: string) => at.slice(0, 19).replace('T', ' ');

const clocks = new Map<string, Intl.DateTimeFormat>();

/** The local time in a time zone, as YYYY-MM-DDTHH:MM:SS. */
function clockIn(timeZone: string, at: number) {
  const clock =
    clocks.get(timeZone) ??
    new Intl.DateTimeFormat('sv-SE', { dateStyle: 'short', timeStyle: 'medium', timeZone });
  clocks.set(timeZone, clock);
  return clock.format(at).replace(' ', 'T');
}

/** The local date in a time zone at the timestamp `at`, in ms. */
export const dayAt = (at: number, zone: string) => clockIn(zone, at).slice(0, 10);

/** The date `days` days after another date. */
export const daysAfter = (date: string, days: number) =>
  new Date(Date.parse(date) + days * DAY).toISOString().slice(0, 10);

/** How many days lie between two calendar days. */
export const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY;

/** The date `offset` days from today, as counted in a time zone. */
export const day = (offset = 0, zone = HOME_ZONE) => daysAfter(dayAt(now(), zone), offset);

/** Converts a local date and time in a time zone to an ISO timestamp. */
export function instant(date: string, time: string, zone = HOME_ZONE) {
  const shown = Date.parse(`${date}T${time}Z`);
  const offset = (at: number) => Date.parse(`${clockIn(zone, at)}Z`) - at;
  const near = shown - offset(shown);
  return new Date(shown - offset(near)).toISOString();
}

/** Converts a timestamp of the server to a date in the firm's time zone. */
export const firmDay = (time: string) => dayAt(Number(parseServerDate(time)), FIRM_ZONE);

/** A local date and time of the firm with its UTC offset, such as `2026-06-10 14:30-05:00`. */
export function firmTime(date: string, time: string) {
  const ahead = Date.parse(`${date}T${time}Z`) - Date.parse(instant(date, time, FIRM_ZONE));
  const distance = new Date(Math.abs(ahead)).toISOString().slice(11, 16);
  return `${date} ${time}${ahead < 0 ? '-' : '+'}${distance}`;
}
