import { dataOf } from '@/core/api/answers';
import { path } from '@/core/api/path';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useOnReturn } from '@/corvane/kit/navigation/use-on-return';
import { Empty } from '@/corvane/kit/ui/state-views';
import type { Contact } from '@/corvane/records/contacts/contact';
import { ContactCard } from '@/corvane/records/contacts/contact-card';

import type { OrderTabProps } from './order-tab';

/** Whom to talk to about an order. What the order itself says of them does until more is known. */
export function ContactTab({ order: { client, company_name } }: Pick<OrderTabProps, 'order'>) {
  const router = useRouter();
  const id = client?.id;
  const record = useQuery(id ? clientPath(id) : null, undefined, dataOf<Contact>);
  useOnReturn(() => record.refetch(true));
  const contact = record.data ?? client;
  if (!contact) return <Empty label="No contact on this order" icon="person-outline" />;

  return (
    <ContactCard
      contact={contact}
      companyName={contact.company?.name || company_name}
      onPress={id ? () => router.push(`/contacts/${id}`) : undefined}
      reachable
    />
  );
}

const clientPath = (id: number) => path`admin/client/${id}`;
