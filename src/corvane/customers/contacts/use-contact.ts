import { useEffect, useRef, useState } from 'react';

import { useRereadLists } from '@/corvane/kit/data/use-paginated-list';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useInTurn } from '@/corvane/kit/messaging/use-in-turn';
import type { Contact } from '@/corvane/records/contacts/contact';
import {
  contactPath,
  selectContact,
  updateContact,
  type ContactChanges,
} from '@/corvane/records/contacts/contact-record';

/**
 * One contact, and the way to change them. The server takes a contact as a whole, so what was just
 * stored counts at once, and a change waits for the one before it: neither may bring back what was.
 */
export function useContact(id: number) {
  const query = useQuery(contactPath(id), undefined, selectContact);
  const [read, setRead] = useState(query.data);
  const [changes, setChanges] = useState<ContactChanges>({});
  if (read !== query.data) {
    setRead(query.data);
    setChanges({});
  }
  const contact: Contact | null = query.data && { ...query.data, ...changes };
  const latest = useRef(contact);
  useEffect(() => {
    latest.current = contact;
  });

  const rereadLists = useRereadLists('admin/contacts');
  /** After something about them was changed. */
  const reread = () => {
    query.refetch(true);
    rereadLists();
  };
  const { run } = useInTurn();
  const change = async (fields: ContactChanges) => {
    await run(async () => {
      if (!latest.current) return;
      await updateContact(id, latest.current, fields);
      latest.current = { ...latest.current, ...fields };
      setChanges((now) => ({ ...now, ...fields }));
      reread();
    });
  };
  return { query: { ...query, data: contact }, change, reread };
}
