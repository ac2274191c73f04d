/*
 * Talks to the store's public endpoints and reshapes their responses for the screens. Catalogue
 * rows lose their own price, then get the member's price from a second request, matched by id.
 * Orders are read one page or one at a time, and a cancellation counts only once the order reads
 * as expired. Purchase failures get a text that sends the buyer to their orders first.
 */
import { fieldsOf, isRecord, OddAnswer, recordsOf, rowsOf, dataOf } from '@/core/api/answers';
import { carryOut } from '@/core/api/carry-out';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';
import { path } from '@/core/api/path';

import type { CompraMateriales, OrdersPage, Producto, StorePage } from './types';

const STORE = 'public/velmora/store';

/**
 * Fetches a page of the catalogue with the signed-in member's prices. The prices in the catalogue's
 * own response are discarded.
 */
export async function loadStore(
  search: string,
  page: number,
  supplier_source: string,
  category: string,
  signedIn: boolean,
): Promise<StorePage> {
  const params = { search, page, supplier_source, category };
  const { data: body } = await api.get(STORE, { params });
  // Guests, failed lookups and products missing from the price response all end up with this null.
  const rows = rowsOf<Producto>(body).map((row) => ({ ...row, price: null }));
  // The spread keeps the paging fields, such as total and last_page, and replaces only the rows.
  const found: StorePage = { ...body, data: rows };
  if (!signedIn || !rows.length) return found;
  try {
    const prices = await memberPrices(rows.map(({ id }) => id));
    // For ids 4 and 9 with a response about 9 only, product 4 keeps null. A price of 0 stays 0.
    const priced = rows.map((row) => ({ ...row, price: prices.get(row.id) ?? null }));
    return { ...found, data: priced, price_lookup: 'done' };
  } catch {
    // A failed price request doesn't reject the page: the catalogue stays usable, and the screen
    // offers a retry.
    return { ...found, price_lookup: 'failed' };
  }
}

async function memberPrices(ids: number[]) {
  const { data: body } = await api.post(`${STORE}/member-prices`, { ids }, CHANGES_NOTHING);
  return new Map(rowsOf<Pick<Producto, 'id' | 'price'>>(body).map(({ id, price }) => [id, price]));
}

export const loadStoreProduct = async (id: number): Promise<Producto> =>
  dataOf((await api.get(path`public/velmora/store/${id}`)).data);

export async function loadOrders(page = 1): Promise<OrdersPage> {
  const { data: body } = await api.get(`${STORE}/orders`, { params: { page } });
  return { ...body, data: rowsOf<CompraMateriales>(body) };
}

/** Fetches one order. Throws if the response is about another order. */
export async function loadOrder(id: string): Promise<CompraMateriales> {
  const { data: order } = await api.get(path`public/velmora/store/orders/${id}`);
  if (!isRecord(order)) throw new OddAnswer();
  // The comparison is strict, so a numeric 12 in the response doesn't match the id "12".
  if (order.id !== id) throw new Error('La respuesta no corresponde al pedido solicitado.');
  return { ...(order as CompraMateriales), items: recordsOf(order.items) };
}

/** Thrown when an order can't be cancelled because its payment may still arrive. */
export class StillPending extends Error {
  constructor() {
    super('El pago sigue pendiente de confirmación. Actualiza el pedido.');
    this.name = 'StillPending';
  }
}

/** Cancels an unpaid order, so that its payment page can no longer be used. */
export async function cancelOrderAttempt(id: string): Promise<void> {
  const address = path`public/velmora/store/orders/${id}`;
  const isClosed = (order: unknown) => fieldsOf(order).status === 'expired';
  const close = async () => {
    // A successful response isn't enough: an order that comes back pending or paid counts as not
    // cancelled.
    if (!isClosed((await api.post(`${address}/cancel`)).data)) throw new StillPending();
  };
  await carryOut(address, close, isClosed);
}

const UNCONFIRMED =
  'No pudimos confirmar el resultado del pago. Revisa tus pedidos antes de volver a pagar.';

export const purchaseErrorMessage = (failure: unknown): string =>
  errorMessage(failure, UNCONFIRMED, UNCONFIRMED);
