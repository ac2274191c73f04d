/*
 * Asks several endpoints in parallel for what happened with a contact, converts their rows to
 * timeline entries and merges these into one sorted list.
 */
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { rowsIn } from '@/corvane/kit/data/list-of';

import {
  entryOf,
  newestFirst,
  SOURCES,
  type ActivityEntry,
  type ActivityRow,
} from './activity-entries';

/**
 * A contact's activity from all sources. A source that fails is skipped, since not every role may
 * read each one. Throws if all fail.
 */
export async function loadActivity(
  contactId: string,
  phone: string | null | undefined,
): Promise<ActivityEntry[]> {
  const latest = { per_page: 50 };
  // Taken once, so that undated rows of all sources get the same time.
  const now = new Date().toISOString();
  // Hands a failure back as a value, because one rejected promise would make `Promise.all` drop
  // the answers of all the others.
  const read = async (source: keyof typeof SOURCES, address: string, params?: object) => {
    try {
      const { data } = await api.get(address, { params });
      return rowsIn<ActivityRow>(data).map((row) => entryOf(SOURCES[source], row, now));
    } catch (failure) {
      return { failure };
    }
  };
  // Texts are looked up by phone number, so without one that request is left out.
  const answers = await Promise.all([
    read('activity', path`admin/person/${contactId}/activities`, latest),
    read('audit', 'admin/audit-logs', { entity_type: 'Person', entity_id: contactId, ...latest }),
    read('note', 'admin/notes/contact', { contact_id: contactId }),
    read('task', path`admin/person/${contactId}/tasks`),
    read('appointment', path`admin/person/${contactId}/appointments`),
    ...(phone ? [read('text', 'admin/twilio/sms/list', { to: phone, limit: 50 })] : []),
  ]);
  // A source without rows still counts as answered, since its empty array stays in `entries`. A
  // contact with no activity thus gives an empty list and not an error.
  const entries = answers.filter((answer) => Array.isArray(answer));
  if (entries.length === 0) throw (answers[0] as { failure: unknown }).failure;
  return newestFirst(entries.flat());
}
