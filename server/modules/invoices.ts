import type { Invoice } from '@/corvane/records/invoices/invoice';

import type { Books } from '../books';
import { worthOf, worthWithoutAmounts, type FirmInvoice } from '../books/firm-invoices';
import { listAnswer } from '../firm-records';
import type { Api, Ctx } from '../types';
import { customerOfSale } from './firm-orders';

export const seed = ({ firm }: Books): FirmInvoice[] => firm.invoices;

/** Amounts are for those who may read invoices. */
function maySeeAmounts(c: Ctx) {
  const rights = c.get('world').rolePermissions.get(c.get('account').roleId ?? 0) ?? [];
  return rights.some(({ module, r }) => module.slug === 'invoices' && r === 1);
}

/** An invoice with what it refers to, as it is now. */
export function invoiceRecord(c: Ctx, invoice: FirmInvoice): Invoice {
  const { id, order_id, created_at, due_date, items, receipts } = invoice;
  const { client, client_name, company_name } = customerOfSale(c.get('world'), invoice);
  const shown = maySeeAmounts(c);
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
