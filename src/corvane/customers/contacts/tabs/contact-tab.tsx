import { useState } from 'react';

import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';
import { ContactCard } from '@/corvane/records/contacts/contact-card';
import { contactName } from '@/corvane/records/contacts/contact-name';
import { contactThread } from '@/corvane/records/contacts/contact-thread';

import { EditContactModal } from '../edit-contact-modal';
import { CompanyLink, type LinkedCompany } from './company-link';
import type { ContactTabProps } from './tab-props';

/** Who a contact is, how to reach them and for whom they speak. */
export function ContactTab({ contact, contactId, change, refetch }: ContactTabProps) {
  const router = useRouter();
  const call = usePhoneCall();
  const [editing, setEditing] = useState(false);
  // What was linked or removed here goes before what the record still says.
  const [chosen, setChosen] = useState<LinkedCompany | null>();
  const own = contact.company?.id ? contact.company : undefined;
  const links = useQuery(
    own ? null : 'admin/companies-contact',
    { contact_id: contactId },
    listOf<{ company?: LinkedCompany | null }>,
  );
  const found = links.data?.find(({ company }) => company?.id)?.company;
  const company = chosen === undefined ? (own ?? found ?? null) : chosen;
  const { phone } = contact;

  return (
    <>
      <ContactCard
        contact={{ ...contact, company: null }}
        companyName={company?.name}
        onMessage={phone ? () => router.push(contactThread(contact)) : undefined}
        onCall={phone ? () => call(phone, contactName(contact)) : undefined}
        onEdit={() => setEditing(true)}
      />
      {(own || !links.waiting) && (
        <CompanyLink
          contactId={contactId}
          company={company}
          onChanged={(now) => {
            setChosen(now);
            refetch();
          }}
        />
      )}
      {editing && (
        <EditContactModal contact={contact} change={change} onClose={() => setEditing(false)} />
      )}
    </>
  );
}
