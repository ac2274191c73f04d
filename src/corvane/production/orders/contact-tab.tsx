import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { Empty } from '@/corvane/kit/ui/state-views';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';
import { ContactCard } from '@/corvane/records/contacts/contact-card';
import { contactName } from '@/corvane/records/contacts/contact-name';
import { contactPath, selectContact } from '@/corvane/records/contacts/contact-record';
import { contactThread } from '@/corvane/records/contacts/contact-thread';

import type { OrderTabProps } from './order-tab';

/** Whom to talk to about an order. What the order itself says of them does until more is known. */
export function ContactTab({ order: { client, company_name } }: Pick<OrderTabProps, 'order'>) {
  const router = useRouter();
  const call = usePhoneCall();
  const id = client?.id;
  const record = useQuery(id ? contactPath(id) : null, undefined, selectContact);
  const contact = record.data ?? client;
  if (!contact) return <Empty label="No contact on this order" icon="person-outline" />;

  const { phone } = contact;
  return (
    <ContactCard
      contact={contact}
      companyName={contact.company?.name || company_name}
      onPress={id ? () => router.push(`/contacts/${id}`) : undefined}
      onMessage={phone ? () => router.push(contactThread(contact)) : undefined}
      onCall={phone ? () => call(phone, contactName(contact)) : undefined}
    />
  );
}
