import { joined } from '@/corvane/kit/format/words';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { wholeName } from '@/corvane/money/contact-texts';
import type { Invoice } from '@/corvane/records/invoices/invoice';

/** What a list calls an invoice: whom it is for, else its number. */
export function invoiceTitle({ id, company_name, client_name, client, ...rest }: Invoice): string {
  return (
    company_name ||
    client_name ||
    client?.company_name ||
    wholeName(client) ||
    rest.invoice_number ||
    `Invoice #${id}`
  );
}

/** Its number and dates. On a phone the last one has a line of its own. */
export function invoiceDetails({ invoice_number, created_at, ...dates }: Invoice): string {
  const due = dates.due_date || dates.invoice_expiration;
  const made = joined([invoice_number, created_at && formatDate(created_at)], ' · ');
  return joined([made, due && `Due ${formatDate(due)}`], '\n');
}

/** The invoices that have a text in their title or number. */
export function searchInvoices(invoices: Invoice[], search: string): Invoice[] {
  const text = search.trim().toLowerCase();
  return invoices.filter((invoice) =>
    `${invoiceTitle(invoice)} ${invoice.invoice_number ?? ''} #${invoice.id}`
      .toLowerCase()
      .includes(text),
  );
}
