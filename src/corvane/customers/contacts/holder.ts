import type { Contact } from '@/corvane/records/contacts/contact';

type Id = number | string | null | undefined;

/** Who looks after a contact: the person who asks, a colleague, or nobody in particular. */
export function holderOf(
  contact: Pick<Contact, 'project_manager_person_id'> | null | undefined,
  me: Id,
): 'me' | 'another' | 'nobody' {
  const holder = contact?.project_manager_person_id;
  if (holder == null) return 'nobody';
  return me != null && String(holder) === String(me) ? 'me' : 'another';
}
