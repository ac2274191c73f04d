/*
 * Turns the server's call log answer into rows and each row into display texts. selectCalls digs
 * out the list, and describeCall derives direction, outcome, title and details from one entry,
 * treating nearly all of its fields as possibly missing.
 */
import { isRecord, recordsOf } from '@/core/api/answers';
import { fullName } from '@/corvane/kit/format/names';
import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { formatCallTime } from '@/corvane/kit/format/time-labels';
import { joined } from '@/corvane/kit/format/words';

import type { CallLogEntry } from './call-log-entry';

/**
 * Counts the body itself, so rows may sit under up to four data wrappers.
 */
const LEVELS = 5;
const NEVER_CONNECTED = ['no-answer', 'busy', 'failed', 'canceled', 'cancelled'];

/** Finds the calls in a response. The server nests them at varying depths. */
export function selectCalls(body: unknown): CallLogEntry[] {
  let level = body;
  for (let depth = 0; depth < LEVELS && isRecord(level); depth += 1) {
    // On one level, an items array wins over a data array.
    const rows = [level.items, level.data].find(Array.isArray);
    if (rows) return recordsOf(rows);
    level = level.data;
  }
  return [];
}

/** The texts that the call log shows for a call. */
export function describeCall(call: CallLogEntry) {
  // An incoming call's direction has "in" but no "out". The text "outgoing" contains both.
  const incoming = /^(?!.*out).*in/i.test(call.direction ?? '');
  const status = call.status?.toLowerCase() ?? '';
  // A missing or unknown status counts as connected, so an entry without one reads "Outgoing" and
  // not "no answer".
  const connected = !NEVER_CONNECTED.includes(status);
  const { name, lastname, phone: personPhone } = call.person ?? {};
  const person = fullName(name, lastname, '');
  // The other party's number: the caller for an incoming call, the called one otherwise, and the
  // person's own if that is empty.
  const phone = formatPhoneDisplay((incoming ? call.from_number : call.to_number) || personPhone);
  const missed = incoming && !connected;
  const label = missed
    ? 'Missed'
    : incoming
      ? 'Incoming'
      : connected
        ? 'Outgoing'
        : `Outgoing (${status === 'busy' ? 'busy' : 'no answer'})`;
  // The duration may be text: '59' gives 59, while null or an unreadable text gives 0 and so no
  // length.
  const length = durationText(Number(call.duration) || 0);
  const time = call.started_at && formatCallTime(call.started_at);
  return {
    incoming,
    missed,
    title: person || phone || 'Unknown',
    phone: person ? phone : '',
    details: joined([label, length, time], ' · '),
  };
}

/**
 * 61 gives 1 minute and a rest of 1, so "1m 1s"; 59 gives "59s". Hours are not split off: 3600
 * reads "60m 0s".
 */
function durationText(seconds: number): string {
  const minutes = Math.floor(seconds / 60);
  const rest = `${Math.floor(seconds % 60)}s`;
  if (seconds <= 0) return '';
  return minutes ? `${minutes}m ${rest}` : rest;
}
