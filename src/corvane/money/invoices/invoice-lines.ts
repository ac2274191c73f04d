import { joined } from '@/corvane/kit/format/words';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { wholeName } from '@/corvane/money/contact-texts';
import type { Invoice } from '@/corvane/records/invoices/invoice';

/** An invoice's title in a list: the customer's name, or else the invoice's number. */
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

/** An invoice's number and creation date, with the due date on a second line. */
export function invoiceDetails({ invoice_number, created_at, ...dates }: Invoice): string {
  const due = dates.due_date || dates.invoice_expiration;
  const made = joined([invoice_number, created_at && formatDate(created_at)], ' · ');
  return joined([made, due && `Due ${formatDate(due)}`], '\n');
}

/** The invoices whose title or number contains the search text. */
export function searchInvoices(invoices: Invoice[], search: string): Invoice[] {
  const text = search.trim().toLowerCase();
  return invoices.filter((invoice) =>
    `${invoiceTitle(invoice)} ${invoice.invoice_number ?? ''} #${invoice.id}`
      .toLowerCase()
      .includes(text),
  );
}
