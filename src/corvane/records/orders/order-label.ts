import { joined } from '@/corvane/kit/format/words';

import type { Order } from './order';

/** An order's number and customer: "#7 · Lumen Diner". */
export function orderLabel({ id, client_name, client, company_name, company }: Order): string {
  const customer = client_name || client?.name || company_name || company?.name;
  return customer ? `#${id} · ${customer}` : `Order #${id}`;
}

/** An order's company and status, as far as they are known: "Lumen Diner · In production". */
export function orderDetails({ company_name, status }: Order): string {
  const statusText = typeof status === 'object' ? status?.name || status?.label : status;
  return joined([company_name, statusText], ' · ');
}
