import type { Invoice } from '@/corvane/records/invoices/invoice';

import type { Books } from '../books';
import { worthOf, worthWithoutAmounts, type FirmInvoice } from '../books/firm-invoices';
import { listAnswer } from '../firm-records';
import type { Api, Ctx } from '../types';
import { customerOfSale } from './firm-orders';
import { mayRead } from './role-permissions';

export const seed = ({ firm }: Books): FirmInvoice[] => firm.invoices;

/** An invoice with what it refers to, as it is now. */
export function invoiceRecord(c: Ctx, invoice: FirmInvoice): Invoice {
  const { id, order_id, created_at, due_date, items, receipts } = invoice;
  const { client, client_name, company_name } = customerOfSale(c.get('world'), invoice);
  // Amounts are for those who may read invoices.
  const shown = mayRead(c, 'invoices');
  return {
    ...(shown ? worthOf(invoice) : worthWithoutAmounts(invoice)),
    id,
    number: id,
    invoice_number: `I-${id}`,
    order_id,
    client: client && { ...client, company_name, user: { email: client.email } },
    client_name,
    company_name,
    created_at,
    due_date,
    items: shown ? items : items.map(({ price: _, ...item }) => item),
    receipts: shown ? receipts : [],
  };
}

export function paths(api: Api) {
  api.get('/admin/invoices', (c) =>
    listAnswer(c, c.get('world').invoices, { shown: (invoice) => invoiceRecord(c, invoice) }),
  );
}
