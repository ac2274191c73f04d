/*
 * Picks at most two addresses from an order, the customer's first, for use as suggestions.
 */
import { recordsOf } from '@/core/api/answers';
import type { Order } from '@/corvane/records/orders/order';
import type { RecipientSeed } from '@/corvane/records/recipients/recipients';

type NotifiedAdmin = NonNullable<Order['notification_admins']>[number];

/** The suggested recipients of invoices and receipts: an order's customer and its project manager. */
export function recipientSeeds({ client, notification_admins }: Order): RecipientSeed[] {
  const customer = client?.user?.email || client?.email;
  const admins = recordsOf<NotifiedAdmin>(notification_admins);
  // Matches either word anywhere in the role name, so "Account Manager" qualifies as well.
  const manager = admins.find(({ rol_name }) => /project|manager/i.test(rol_name ?? ''));
  // A manager without an email gives way to the first admin in the list.
  const admin = manager?.email || admins[0]?.email;
  // An admin who shares the customer's exact address is left out, so it isn't suggested twice.
  return [
    ...(customer ? [{ email: customer, group: 'client' as const }] : []),
    ...(admin && admin !== customer ? [{ email: admin, group: 'admin' as const }] : []),
  ];
}
