/*
 * Shows a contact's card, its company and, on demand, the edit form. The company comes from the
 * contact itself or, if that has none, from a lookup of its links; a change made in `CompanyLink`
 * then updates both the card and the link section.
 */
import { useState } from 'react';

import { rowsIn } from '@/corvane/kit/data/list-of';
import { useAhead } from '@/corvane/kit/data/use-ahead';
import { useQuery } from '@/corvane/kit/data/use-query';
import { ContactCard } from '@/corvane/records/contacts/contact-card';

import { EditContactModal } from '../edit-contact-modal';
import { CompanyLink, type LinkedCompany } from './company-link';
import type { ContactTabProps } from './tab-props';

/** The details of a contact, and the linked company. */
export function ContactTab({ contact, contactId }: ContactTabProps) {
  const [editing, setEditing] = useState(false);
  // A company without an id counts as none.
  const own = contact.company?.id ? contact.company : undefined;
  const links = useQuery(
    own ? null : 'admin/companies-contact',
    { contact_id: contactId },
    rowsIn<{ company?: LinkedCompany | null }>,
  );
  // Links without a usable company are passed over, and the first one left wins.
  const found = links.data?.find((link) => link.company?.id)?.company;
  const [company, setCompany] = useAhead<LinkedCompany | null>(own ?? found ?? null);
  // The link section waits for the lookup, as it would otherwise offer to assign a company before
  // it is known whether there is one.
  return (
    <>
      <ContactCard
        contact={{ ...contact, company: null }}
        companyName={company?.name}
        reachable
        onEdit={() => setEditing(true)}
      />
      {(own || !links.waiting) && (
        <CompanyLink contact={contact} company={company} onChanged={setCompany} />
      )}
      {editing && <EditContactModal contact={contact} onClose={() => setEditing(false)} />}
    </>
  );
}
