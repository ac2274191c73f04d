/*
 * Serves the materials store: catalogue and payment page through `openPaths`, member prices,
 * checkout and the buyer's orders through `paths`. Checkout creates a pending order, opening the
 * payment page adds tax and total, and the form there makes it paid or failed. Age or cancellation
 * makes it expired. The handlers share the order objects in the world and change them in place, so
 * a payment shows up in the buyer's list at once.
 */
import { randomUUID } from 'node:crypto';

import type { Producto } from '@/workshop/store/types';

import { makeCatalogue, type Article } from './catalogue';
import { addTaxes, lineOf, newOrder, pastOrders, upToDate, type StoreOrder } from './orders';
import { addressIn, found, hasWords, pageOf, refuse } from '../../answers';
import { ago } from '../../clock';
import { missingPayment, paymentPage } from '../../documents/payment-page';
import { PAGE_HEADERS } from '../../documents/web-page';
import type { Api, Ctx } from '../../types';
import { imageAddress } from '../images';

/** The materials store's products and past orders. */
export function seed() {
  // The past orders pick their items from this same catalogue, so their product ids exist in it.
  const catalogue = makeCatalogue();
  return { catalogue, orders: pastOrders(11, catalogue) };
}

const STORE = '/public/velmora/store';
/**
 * Serves as a route pattern and, in the checkout, as the template for the payment address.
 */
const PAYMENT = `${STORE}/pago/:order`;

/**
 * `Number` lets ids from the address, which are text, match as well as those from a JSON body.
 */
const inStore = (c: Ctx, id: unknown) =>
  c.get('world').store.catalogue.find((article) => article.id === Number(id));

function productOf(c: Ctx, article: Article): Producto {
  // Keeps back the supplier, the member price and the file names. The `price` that remains is the
  // regular one.
  const { supplier, memberPrice, pictures, ...product } = article;
  return { ...product, image_url: pictures[0] ? imageAddress(c, pictures[0]) : null };
}

export function openPaths(api: Api) {
  api.get(STORE, (c) => {
    const { search, category, supplier_source } = c.req.query();
    const rows = c
      .get('world')
      .store.catalogue.filter(
        (article) =>
          (!category || article.category === category) &&
          (!supplier_source || article.supplier === supplier_source) &&
          hasWords(search, [article.name, article.brand, article.application]),
      );
    const { data, meta } = pageOf(c, rows, 24);
    return c.json({ data: data.map((article) => productOf(c, article)), ...meta });
  });

  // Only digits match, so `/orders` isn't mistaken for a product.
  api.get(`${STORE}/:id{\\d+}`, (c) => {
    const article = found(inStore(c, c.req.param('id')));
    const image_urls = article.pictures.map((name) => imageAddress(c, name));
    return c.json({ data: { ...productOf(c, article), image_urls } });
  });

  // Applies the expiry before anyone looks at the status, so an order that is too old can't be
  // paid.
  const payable = (c: Ctx) => {
    const order = c.get('world').store.orders.find(({ id }) => id === c.req.param('order'));
    return order && upToDate(order);
  };
  api.get(PAYMENT, (c) => {
    const order = payable(c);
    if (!order) return c.html(missingPayment(), 404, PAGE_HEADERS);
    // Reloading the page is harmless, as the tax is always worked out from the subtotal: 1850
    // cents give 152.625, rounded to 153, and a total of 2003.
    if (order.status === 'pending') addTaxes(order);
    return c.html(paymentPage(order), 200, PAGE_HEADERS);
  });
  api.post(`${PAYMENT}/:how{pagar|rechazar}`, (c) => {
    const order = payable(c);
    // Ignores a repeated or late payment. The page then shows the order's current status.
    if (order?.status === 'pending') {
      const isPaid = c.req.param('how') === 'pagar';
      Object.assign(order, isPaid ? { status: 'paid', paid_at: ago() } : { status: 'failed' });
    }
    // Status 303 makes the browser load the page with GET, so a reload doesn't send the form
    // again. The address is relative to `pago/<order>/pagar` and leads back to `pago/<order>`.
    return c.redirect(`../${c.req.param('order')}`, 303);
  });
}

export function paths(api: Api) {
  api.post(`${STORE}/member-prices`, (c) => {
    const { ids } = c.get('body');
    // Unknown ids are skipped. Known articles without a price are returned with null.
    const articles = (ids as unknown[]).flatMap((id) => inStore(c, id) ?? []);
    return c.json({ data: articles.map(({ id, memberPrice }) => ({ id, price: memberPrice })) });
  });

  api.post(`${STORE}/checkout`, (c) => {
    const { orders } = c.get('world').store;
    const buyer = c.get('account').id;
    const { items, request_key: key } = c.get('body');
    if (!/^[\da-f-]{36}$/i.test(key)) refuse(422, 'Falta la clave del intento.');
    const lines = (items as { id: number; quantity: number }[]).map(({ id, quantity }) => {
      const article = found(inStore(c, id));
      if (!article.memberPrice) refuse(422, 'Este producto todavía no tiene precio.');
      // Written as a negated range so that a missing quantity or NaN is refused too.
      if (!(quantity >= 1 && quantity <= 500)) refuse(422, 'Revisa la cantidad.');
      return lineOf(article, quantity);
    });
    // A retry with the same key gets the existing order and its address, and the items sent with
    // it are ignored.
    const known = orders.find((order) => order.buyer === buyer && order.key === key);
    const order = known ?? newOrder({ id: randomUUID(), buyer, key, items: lines });
    // Goes to the front, since the list is kept newest first.
    if (!known) orders.unshift(order);
    const url = addressIn(c, PAYMENT.replace(':order', order.id));
    return c.json({ url, order_id: order.id });
  });

  const ownOrders = (c: Ctx) => {
    const buyer = c.get('account').id;
    return c
      .get('world')
      .store.orders.filter((order) => order.buyer === buyer)
      .map(upToDate);
  };
  /**
   * The app may remember orders from before a restart of this server: they are reported as expired.
   */
  const askedOrder = (c: Ctx) => {
    const id = c.req.param('id') ?? '';
    // A throwaway order that is never stored. `shown` removes the buyer and key before it is sent.
    const forgotten = { id, buyer: 0, key: '', items: [], status: 'expired' };
    return ownOrders(c).find((order) => order.id === id) ?? newOrder(forgotten);
  };

  api.get(`${STORE}/orders`, (c) => {
    const { data, meta } = pageOf(c, ownOrders(c), 10);
    return c.json({ data: data.map(shown), ...meta });
  });
  api.get(`${STORE}/orders/:id`, (c) => {
    const { livemode, ...order } = shown(askedOrder(c));
    return c.json({ ...order, test: !livemode });
  });
  api.post(`${STORE}/orders/:id/cancel`, (c) => {
    const order = askedOrder(c);
    // Cancelling uses the status 'expired' too. Otherwise the status stays, and the answer tells
    // the app which one applies.
    if (order.status === 'pending' && !order.isAtBank) order.status = 'expired';
    return c.json({ status: order.status });
  });
}

const shown = ({ buyer, key, isAtBank, ...order }: StoreOrder) => order;
