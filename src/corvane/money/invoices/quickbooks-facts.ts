/*
 * Turns an invoice's sync status into pairs of label and text. quickBooksFacts first lists every
 * fact in display order, whether known or not, and then drops the empty ones in a single pass.
 */
import { formatMoney } from '@/corvane/kit/format/money';
import { joined } from '@/corvane/kit/format/words';
import { formatDate } from '@/corvane/kit/format/written-dates';
import type { QbSyncStatus } from '@/corvane/records/invoices/invoice';

type Fact = [label: string, value: string];

/** The labels and values that describe an invoice's copy in QuickBooks, without the unknown ones. */
export function quickBooksFacts(qb: QbSyncStatus): Fact[] {
  // The amounts are compared with null because zero is a real figure: a balance of 0 is shown as
  // money, not dropped as unknown.
  const facts: [label: string, value: string | number | null | undefined | false][] = [
    ['Status', linkState(qb)],
    ['QB invoice status', qb.external_status],
    ['QB invoice #', qb.doc_number],
    ['QB total', qb.qb_total != null && formatMoney(qb.qb_total)],
    ['QB balance', qb.qb_balance != null && formatMoney(qb.qb_balance)],
    ['Created in QB', qb.external_created_at && formatDate(qb.external_created_at)],
    ['Last synced', qb.last_synced_at && formatDate(qb.last_synced_at)],
    ['Client opened', clientOpened(qb)],
  ];
  // Drops null, undefined, false and empty text alike. A plain number 0 would go too, so amounts
  // must already be text here.
  return facts.flatMap(([label, value]): Fact[] => (value ? [[label, String(value)]] : []));
}

function linkState({ qb_connected, has_qb_link }: QbSyncStatus): string {
  // A missing connection outweighs an existing link.
  if (!qb_connected) return 'Not connected';
  return has_qb_link ? 'Synced' : 'Connected';
}

/** Whether the customer has read the mail that QuickBooks sent. */
function clientOpened({ email_status, email_opened_at, email_open_count: times }: QbSyncStatus) {
  // A recorded opening outweighs the mail's status. Three openings give "Yes", "3×" and the date;
  // a count of zero or none is left out.
  if (email_opened_at) {
    return joined(['Yes', !!times && `${times}×`, formatDate(email_opened_at)], ' · ');
  }
  // Other statuses appear in the server's own words, and a missing one drops the row.
  return email_status === 'delivered' ? 'Delivered, not opened' : email_status;
}
