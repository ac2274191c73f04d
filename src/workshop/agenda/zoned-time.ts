import { parseServerDate } from '@/core/dates/server-date';
import { dateFormatter } from '@/core/format/formatters';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const WALL_CLOCK: Intl.DateTimeFormatOptions = {
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
  hourCycle: 'h23',
};

/** The date and time of an instant in a time zone, by default the device's. */
export function partesFecha(instant: string | number | Date, zone?: string) {
  const date = typeof instant === 'string' ? (parseServerDate(instant) ?? NaN) : instant;
  const formatter = dateFormatter('en-US', { ...WALL_CLOCK, timeZone: zone });
  const parts: Partial<Record<string, string>> = {};
  for (const { type, value } of formatter.formatToParts(date)) parts[type] = value;
  const digits = (type: string, length = 2) => (parts[type] ?? '').padStart(length, '0');
  // Some JavaScript engines format midnight as 24:00, not as 00:00.
  const hour = digits('hour') === '24' ? '00' : digits('hour');
  return {
    fecha: [digits('year', 4), digits('month'), digits('day')].join('-'),
    hora: `${hour}:${digits('minute')}`,
  };
}

/** A date and a time read as UTC, in ms. Throws an error with a message for the user. */
export function readAsUTC(fecha: string, hora: string): number {
  const text = `${fecha} ${hora}`;
  const date = /^\d{4}-\d\d-\d\d \d\d:\d\d$/.test(text) ? parseServerDate(text) : null;
  if (!date) throw new Error('Fecha u hora inválida');
  return date.getTime();
}

/**
 * Converts a date and a time in a time zone to an ISO timestamp. Throws an error with a message for
 * the user.
 */
export function fechaUTC(fecha: string, hora: string, zone: string): string {
  const instant = findInstant(fecha, hora, zone);
  if (instant === null) throw new Error('Esta hora no existe en la zona seleccionada');
  return new Date(instant).toISOString();
}

/**
 * Finds the instant by correcting a guess against the zone's clock. Null for a time that the clocks
 * skip.
 */
function findInstant(fecha: string, hora: string, zone: string): number | null {
  const target = readAsUTC(fecha, hora);
  let guess = target;
  for (let readings = 0; readings < 4; readings++) {
    const shown = partesFecha(guess, zone);
    const difference = target - readAsUTC(shown.fecha, shown.hora);
    if (!difference) return guess;
    guess += difference;
  }
  return null;
}

const starts = new Map<string, number>();

/** The first instant of a day in a zone, in ms. Cached: it is also the end of the day before. */
export function startOfDay(day: string, zone: string): number {
  const key = `${day} ${zone}`;
  const start = starts.get(key) ?? findInstant(day, '00:00', zone) ?? findFirstMinute(day, zone);
  starts.set(key, start);
  return start;
}

/** Where the clocks are put forward at midnight, a day begins later than 00:00. */
function findFirstMinute(day: string, zone: string): number {
  const midnight = readAsUTC(day, '00:00');
  let before = midnight - 15 * HOUR;
  let start = midnight + 15 * HOUR;
  while (start - before > MINUTE) {
    const middle = before + Math.floor((start - before) / 2 / MINUTE) * MINUTE;
    if (partesFecha(middle, zone).fecha < day) before = middle;
    else start = middle;
  }
  return start;
}

const known = new Map<string, boolean>();

/** Returns `zone` if this device supports it, otherwise the fallback. */
export function knownZone(zone: string | null | undefined, otherwise: string): string {
  if (!zone) return otherwise;
  const isKnown = known.get(zone) ?? canRead(zone);
  known.set(zone, isKnown);
  return isKnown ? zone : otherwise;
}

function canRead(zone: string): boolean {
  try {
    return !!partesFecha(0, zone);
  } catch {
    return false;
  }
}
