import { recordIn } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';
import { formatMoney } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { contactDisplayName } from '@/corvane/money/contact-texts';
import type { Cart } from '@/corvane/money/items/cart';
import { subtotalOf, type EstimateItem } from '@/corvane/money/items/item';
import { newestEmail } from '@/corvane/money/newest-email';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { Invoice } from '@/corvane/records/invoices/invoice';

export type InvoiceDraft = {
  customer: Contact | null;
  order: { id: number; label: string } | null;
  invoiceType: string;
  paymentType: string;
  cc: string;
  description: string;
};

/**
 * Creates an invoice from the cart's lines, without a duplicate after a lost response. Resolves to
 * its id, if the server returns one.
 */
export async function createInvoice(
  draft: InvoiceDraft,
  lines: EstimateItem[],
  cart: Cart,
): Promise<number | undefined> {
  const { customer, order, invoiceType, paymentType, cc, description } = draft;
  const { id: client_id, name, lastname } = customer!;
  const make = inThisSpace(createOnce<Partial<Invoice>>);
  const invoice = {
    client_id,
    company_id: '',
    location_id: '',
    order_id: order?.id ?? '',
    description,
    payment_type: paymentType,
    invoice_type: invoiceType,
    cc_email: [await newestEmail(customer!), cc.trim()].filter(Boolean),
  };
  const { id } = await make({
    kind: 'invoice',
    sent: {
      client: { id: client_id, name, lastname },
      order_id: order?.id,
      total: subtotalOf(lines),
    },
    make: async () => {
      await layInCart(lines, cart);
      const { data } = await cart.send(() => api.post('admin/process-invoice', invoice));
      return recordIn<Partial<Invoice>>(data);
    },
    list: async () => {
      const newest = { page: 1, per_page: 50 };
      return listOf<Invoice>((await api.get('admin/invoices', { params: newest })).data);
    },
    inWords: ({ client, total, created_at }) => [
      contactDisplayName(client),
      formatMoney(total),
      created_at && formatDate(created_at),
    ],
  });
  cart.close();
  return id;
}

/** Thrown before the invoice is sent, if the cart couldn't be loaded or differs from the lines on screen. */
class CartProblem extends Error {}

/**
 * Restores this invoice's lines in the server's cart, from which the server creates the invoice.
 * Another screen or phone may have changed the cart.
 */
const layInCart = (shown: EstimateItem[], cart: Cart): Promise<void> =>
  cart
    .lay((lines) => {
      if (inShort(lines) !== inShort(shown)) throw new CartProblem(CHANGED);
    })
    .catch((failure) => {
      if (failure instanceof CartProblem) throw failure;
      throw new CartProblem(errorMessage(failure, 'Could not load items'));
    });

const CHANGED = 'The items have changed meanwhile. Check them, then send the invoice.';

const inShort = (lines: EstimateItem[]) =>
  JSON.stringify(
    lines.map(({ id, product, price, quantity }) => [id, product?.name, price, quantity]),
  );
