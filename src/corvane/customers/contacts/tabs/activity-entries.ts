import { textOf } from '@/core/api/answers';
import { parseServerDate } from '@/core/dates/server-date';
import { fullName } from '@/corvane/kit/format/names';
import { joined } from '@/corvane/kit/format/words';
import type { IconName } from '@/corvane/kit/icons/icon';

/** An entry in the activity timeline of a contact. Several endpoints provide entries. */
export type ActivityEntry = {
  /** An id that is unique across all endpoints. */
  id: string;
  icon: IconName;
  title: string;
  description: string;
  /** The name of the person who acted, and the subject of the action. */
  details: string;
  created_at: string;
};

type Person = { name?: string | null; lastname?: string | null } | null;

/** The fields of all endpoints' rows. Each endpoint sends only some of them. */
export type ActivityRow = {
  id?: number | string;
  action?: string | null;
  description?: string | null;
  created_at?: string | null;
  subject?: { name?: string | null; title?: string | null } | null;
  subject_type?: string | null;
  performer?: Person;
  entity_type?: string | null;
  entity_id?: number | string | null;
  endpoint?: string | null;
  person?: Person;
  title?: string | null;
  author?: Person;
  name?: string | null;
  status?: string | null;
  priority?: string | null;
  person_author?: Person;
  start_at?: string | null;
  direction?: string | null;
  from?: string | null;
  to?: string | null;
  body?: string | null;
  admin?: Person;
};

type Told = {
  action: string;
  description?: string | null;
  subject?: string | null;
  performer?: Person;
  /** The time of the entry. Used if the row has no `created_at`. */
  time?: string | null;
};

type Source = { prefix: string; icon: IconName; tell: (row: ActivityRow) => Told };

export const SOURCES = {
  activity: {
    prefix: 'person-activity',
    icon: 'pulse-outline',
    tell: ({ action, description, subject, subject_type, performer }) => ({
      action: action || 'activity',
      description,
      subject: joined([subject_type, subject?.name || subject?.title], ': '),
      performer,
    }),
  },
  audit: {
    prefix: 'audit',
    icon: 'git-commit-outline',
    tell: ({ action, description, entity_type, entity_id, endpoint, person }) => ({
      action: action || 'changed',
      description,
      subject: entity_type ? joined([entity_type, textOf(entity_id)], ': ') : endpoint,
      performer: person,
    }),
  },
  note: {
    prefix: 'note',
    icon: 'document-text-outline',
    tell: ({ title, description, author }) => ({
      action: 'note_added',
      description: title || beginning(description),
      performer: author,
    }),
  },
  task: {
    prefix: 'task',
    icon: 'checkbox-outline',
    tell: ({ status, name, priority, person_author }) => ({
      action: status === 'Completed' ? 'task_completed' : 'task_created',
      description: name,
      subject: priority && `Priority: ${priority}`,
      performer: person_author && { name: person_author.name },
    }),
  },
  appointment: {
    prefix: 'appt',
    icon: 'calendar-outline',
    tell: ({ title, start_at }) => ({
      action: 'appointment_created',
      description: title,
      subject: start_at && `Scheduled for ${start_at}`,
      time: start_at,
    }),
  },
  text: {
    prefix: 'sms',
    icon: 'chatbubble-outline',
    tell: ({ direction, from, to, body, admin }) => {
      const received = isInbound(direction);
      return {
        action: received ? 'sms_received' : 'sms_sent',
        description: beginning(body),
        subject: received ? from && `From ${from}` : to && `To ${to}`,
        performer: admin && { name: admin.name },
      };
    },
  },
} satisfies Record<string, Source>;

const TITLES: Partial<Record<string, string>> = {
  note_added: 'Note added',
  task_created: 'Task created',
  task_completed: 'Task completed',
  appointment_created: 'Appointment created',
  sms_received: 'SMS received',
  sms_sent: 'SMS sent',
  changed: 'Record changed',
  activity: 'Activity',
};

/** Converts an endpoint's row to a timeline entry. A row without a time is dated `now`. */
export function entryOf(source: Source, row: ActivityRow, now: string): ActivityEntry {
  const { action, description, subject, performer, time } = source.tell(row);
  return {
    id: `${source.prefix}-${row.id}`,
    icon: source.icon,
    title: TITLES[action] ?? action.replaceAll('_', ' '),
    description: textOf(description),
    details: joined([fullName(performer?.name, performer?.lastname, ''), subject], ' · '),
    created_at: row.created_at || time || now,
  };
}

/** Sorts entries newest first. Entries without a valid date come last. */
export function newestFirst(entries: ActivityEntry[]): ActivityEntry[] {
  const timeOf = (entry: ActivityEntry) => parseServerDate(entry.created_at)?.getTime() ?? 0;
  return [...entries].sort((a, b) => timeOf(b) - timeOf(a));
}

/** Whether a call or message is inbound. "outgoing" contains "in", too, so rule out "out" first. */
function isInbound(direction: string | null | undefined): boolean {
  const words = (direction ?? '').toLowerCase();
  return !words.includes('out') && words.includes('in');
}

const beginning = (text: string | null | undefined) => textOf(text).slice(0, 140);
