import { parseServerDate } from '@/core/dates/server-date';
import { dateFormatter, deviceZone } from '@/core/format/formatters';
import { english } from '@/corvane/kit/format/time-labels';

/*
 * Formats the clock's dates and times. An entry is shown in the time zone where it was recorded,
 * not in the device's.
 */

type Time = string | null | undefined;
type Zone = string | null | undefined;

const DAY: Intl.DateTimeFormatOptions = { month: 'short', day: 'numeric', year: 'numeric' };
const CLOCK: Intl.DateTimeFormatOptions = { hour: 'numeric', minute: '2-digit' };

export const parseApiDate = (time: Time): Date | null => parseServerDate(time);

/** Formats a date such as "Jan 5, 2025". A missing date becomes a dash. */
export const formatDate = (time: Time): string => write(time, DAY);

/** Formats a time such as "2:03 PM". A missing time becomes a dash. */
export const formatTime = (time: Time): string => write(time, CLOCK);

/**
 * `formatDate` in the given zone. Falls back to the device's zone if the phone doesn't know that
 * one.
 */
export const formatDateIn = (time: Time, zone: Zone): string => write(time, DAY, zone);

export const formatTimeIn = (time: Time, zone: Zone): string => write(time, CLOCK, zone);

export function canFormatInZone(zone: Zone): zone is string {
  if (!zone || typeof zone !== 'string') return false;
  try {
    dateFormatter('en-US', { timeZone: zone }).format(0);
    return true;
  } catch {
    return false;
  }
}

/**
 * The abbreviation of a time zone, such as "CST" or "CDT" depending on the date. Empty for the
 * device's own zone.
 */
export function zoneAbbrev(time: Time, zone: Zone): string {
  const date = parseApiDate(time);
  if (!date || zone === deviceZone() || !canFormatInZone(zone)) return '';
  const parts = dateFormatter('en-US', { timeZone: zone, timeZoneName: 'short' }).formatToParts(
    date,
  );
  return parts.find(({ type }) => type === 'timeZoneName')?.value ?? '';
}

function write(time: Time, parts: Intl.DateTimeFormatOptions, zone?: Zone): string {
  const date = parseApiDate(time);
  if (!date) return '—';
  return english(date, canFormatInZone(zone) ? { ...parts, timeZone: zone } : parts);
}
