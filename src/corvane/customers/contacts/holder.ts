import type { Contact } from '@/corvane/records/contacts/contact';

type Id = number | string | null | undefined;

/** Who manages a contact: the user (`me`), a colleague, or nobody. */
export function holderOf(
  contact: Pick<Contact, 'project_manager_person_id'> | null | undefined,
  me: Id,
): 'me' | 'another' | 'nobody' {
  const holder = contact?.project_manager_person_id;
  if (holder == null) return 'nobody';
  return me != null && String(holder) === String(me) ? 'me' : 'another';
}
