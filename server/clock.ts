import { parseServerDate } from '@/core/dates/server-date';

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Where most of the people live, and Marta has her workshop. */
export const HOME_ZONE = 'America/Mexico_City';

/** Where the firm has its places. */
export const FIRM_ZONE = 'America/Chicago';

let ahead = 0;

/** Sets the time for every server of this program; it runs on from there. Without one it is the real time. */
export function setClock(to?: string) {
  ahead = to ? Date.parse(to) - Date.now() : 0;
}

const now = () => Date.now() + ahead;

/** The instant that lies so many milliseconds back: now, when none are given. */
export const ago = (age = 0) => new Date(now() - age).toISOString();

/** The same in UTC without saying so, as some answers have it. */
export const serverTime = (age = 0) => bareTime(ago(age));

/** An instant as `serverTime` writes it. */
export const bareTime = (at: string) => at.slice(0, 19).replace('T', ' ');

const clocks = new Map<string, Intl.DateTimeFormat>();

/** What the clocks of a zone show at an instant: YYYY-MM-DDTHH:MM:SS. */
function clockIn(timeZone: string, at: number) {
  const clock =
    clocks.get(timeZone) ??
    new Intl.DateTimeFormat('sv-SE', { dateStyle: 'short', timeStyle: 'medium', timeZone });
  clocks.set(timeZone, clock);
  return clock.format(at).replace(' ', 'T');
}

/** The calendar day that it is in a zone at an instant. */
export const dayAt = (at: number, zone: string) => clockIn(zone, at).slice(0, 10);

/** The calendar day so many days after another one. */
export const daysAfter = (date: string, days: number) =>
  new Date(Date.parse(date) + days * DAY).toISOString().slice(0, 10);

/** How many days lie between two calendar days. */
export const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY;

/** The calendar day so many days from today, as people in a zone count them. */
export const day = (offset = 0, zone = HOME_ZONE) => daysAfter(dayAt(now(), zone), offset);

/** The instant at which the clocks of a zone show a time of a day. */
export function instant(date: string, time: string, zone = HOME_ZONE) {
  const shown = Date.parse(`${date}T${time}Z`);
  const offset = (at: number) => Date.parse(`${clockIn(zone, at)}Z`) - at;
  const near = shown - offset(shown);
  return new Date(shown - offset(near)).toISOString();
}

/** The calendar day that it was for the firm at a time that records carry. */
export const firmDay = (time: string) => dayAt(Number(parseServerDate(time)), FIRM_ZONE);

/** A time of a day as the firm's own clocks show it, with their distance from UTC. */
export function firmTime(date: string, time: string) {
  const ahead = Date.parse(`${date}T${time}Z`) - Date.parse(instant(date, time, FIRM_ZONE));
  const distance = new Date(Math.abs(ahead)).toISOString().slice(11, 16);
  return `${date} ${time}${ahead < 0 ? '-' : '+'}${distance}`;
}
