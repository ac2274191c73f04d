/*
 * Picks the best available data for an order's contact and shows it as a card that opens the
 * contact's own page.
 */
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { Empty } from '@/corvane/kit/ui/state-views';
import { ContactCard } from '@/corvane/records/contacts/contact-card';
import { contactPath, selectContact } from '@/corvane/records/contacts/contact-record';

import type { OrderTabProps } from './order-tab';

/** An order's contact. Shows the order's copy of them until their own record has loaded. */
export function ContactTab({ order: { client, company_name } }: Pick<OrderTabProps, 'order'>) {
  const router = useRouter();
  const id = client?.id;
  // Without an id there is no record to fetch, so the path is null.
  const record = useQuery(id ? contactPath(id) : null, undefined, selectContact);
  // The order's copy stays in use for as long as the record is missing, even if the request has
  // failed.
  const contact = record.data ?? client;
  if (!contact) return <Empty label="No contact on this order" icon="person-outline" />;

  // A contact without an id is still shown but can't be pressed. The order's company name fills in
  // if the contact has none.
  return (
    <ContactCard
      contact={contact}
      companyName={contact.company?.name || company_name}
      onPress={id ? () => router.push(`/contacts/${id}`) : undefined}
      reachable
    />
  );
}
