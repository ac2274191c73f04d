import { recordsOf, textOf } from '@/core/api/answers';
import {
  formatMoney,
  formatMoneyOrHidden,
  isMoneyKnown,
  numberOf,
} from '@/corvane/kit/format/money';
import { joined } from '@/corvane/kit/format/words';
import { lineAmount } from '@/corvane/money/items/item';
import type { Invoice, InvoiceItem } from '@/corvane/records/invoices/invoice';

/** Normalises a status: "Partially Paid" and "partially_paid" both become "partiallypaid". */
export const invoiceStatusKey = (status: unknown): string =>
  textOf(status)
    .toLowerCase()
    .replace(/[^a-z]/g, '');

const isPaid = ({ invoice_status }: Invoice): boolean =>
  invoiceStatusKey(invoice_status) === 'paid';

/** An invoice's number, or else its id. */
export const invoiceLabel = ({ id, number }: Invoice): string => `#${number || id}`;

/** How much of an invoice is paid, in whole percent, or null if unknown. */
export function paidShare(invoice: Invoice): number | null {
  const { total, total_paid, payment_percentage } = invoice;
  if (isPaid(invoice)) return 100;
  if (isMoneyKnown(payment_percentage) && Number(payment_percentage) > 0) {
    return wholePercent(Number(payment_percentage));
  }
  if (!isMoneyKnown(total) || !isMoneyKnown(total_paid) || Number(total) <= 0) return null;
  return wholePercent((Number(total_paid) / Number(total)) * 100);
}

const wholePercent = (share: number) => Math.min(100, Math.max(0, Math.round(share)));

/** The three figures at the foot of an invoice's card. */
export function invoiceFigures(invoice: Invoice): [label: string, value: string][] {
  const { total, total_paid, remaining_balance, order_id } = invoice;
  const paid = isPaid(invoice);
  const nothingDue = paid && isMoneyKnown(total);
  return [
    ['Paid', formatMoneyOrHidden(paid ? total : total_paid)],
    ['Balance', nothingDue ? formatMoney(0) : formatMoneyOrHidden(remaining_balance)],
    ['Order', order_id ? `#${order_id}` : '—'],
  ];
}

/** The amount still due on an invoice, or null if the server doesn't give the balance. */
export function openBalance(invoice: Invoice): number | null {
  const { remaining_balance: balance } = invoice;
  if (isPaid(invoice)) return 0;
  return isMoneyKnown(balance) ? Number(balance) : null;
}

/** An invoice's line items, or those of its order if it has none of its own. */
export function itemRows({ items, products, order }: Invoice): InvoiceItem[] {
  const rows = [items, products, order?.items].map(recordsOf<InvoiceItem>);
  return (rows.find(({ length }) => length > 0) ?? []).map((row, i) => ({
    id: typeof row.id === 'number' ? row.id : i,
    name: row.product?.name || `Item ${i + 1}`,
    quantity: numberOf(row.quantity) || undefined,
    price: row.price,
  }));
}

/** The texts that one line item of an invoice shows. `position` counts from 0. */
export function itemTexts(item: InvoiceItem, position: number) {
  const quantity = Number(item.quantity ?? item.qty ?? 0) || 0;
  const price = item.unit_price ?? item.price;
  const hasPrice = isMoneyKnown(price);
  const total = isMoneyKnown(item.total)
    ? item.total
    : hasPrice
      ? lineAmount({ quantity, price })
      : undefined;
  return {
    name: item.name ?? item.description ?? `Item ${position + 1}`,
    detail: joined(
      [quantity > 0 && `Qty ${quantity}`, hasPrice && `${formatMoney(price)} ea`],
      '  ·  ',
    ),
    total: formatMoneyOrHidden(total),
  };
}
