import { parseServerDate } from '@/core/dates/server-date';

import { isRecord } from './answers';

const DAY = /^\d{4}-\d\d-\d\d$/;
const NUMBER = /^-?\d+(\.\d+)?$/;

/**
 * Whether a stored value matches what was sent. Compares only the fields of `sent`. Dates and
 * numbers may be formatted differently, and all empty values are equal.
 */
export function isSame(stored: unknown, sent: unknown): boolean {
  if (isEmpty(sent) || isEmpty(stored)) return isEmpty(sent) && isEmpty(stored);
  if (Array.isArray(sent)) return Array.isArray(stored) && holdSame(stored, sent);
  if (isRecord(sent)) {
    return (
      isRecord(stored) && Object.entries(sent).every(([name, value]) => isSame(stored[name], value))
    );
  }
  if (typeof sent === 'string' && DAY.test(sent)) return String(stored).slice(0, 10) === sent;
  return plain(stored) === plain(sent);
}

const isEmpty = (value: unknown): boolean =>
  value === null ||
  value === undefined ||
  value === '' ||
  (typeof value === 'object' && Object.values(value).every(isEmpty));

/** Whether two lists have the same entries, in any order. */
function holdSame(stored: unknown[], sent: unknown[]): boolean {
  const left = [...stored];
  const areThere = sent.every((value) => {
    const place = left.findIndex((other) => isSame(other, value));
    return place >= 0 && left.splice(place, 1);
  });
  return areThere && !left.length;
}

function plain(value: unknown): unknown {
  if (typeof value === 'boolean') return Number(value);
  if (typeof value !== 'string') return value;
  return NUMBER.test(value) ? Number(value) : (parseServerDate(value)?.getTime() ?? value);
}

/**
 * Whether a form value is unchanged, compared as text: a rebuilt list equals the original, 5 equals
 * "5", and an empty string equals null.
 */
export const isUnchanged = (now: unknown, before: unknown): boolean =>
  now === before || written(now) === written(before);

const written = (value: unknown): string =>
  typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? '');
