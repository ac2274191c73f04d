/*
 * Builds the HTML of a test checkout for a store order: its items, tax and total, then a section
 * that depends on the order's status. A pending order gets two forms, one for each outcome. Any
 * other status gets a closing message without a form, so a finished order can't be submitted again
 * from this page.
 */
import { html } from 'hono/html';

import { orderMoney, orderNumber } from '@/workshop/store/order-texts';
import type { CompraMateriales } from '@/workshop/store/types';

import { webPage, type Html } from './web-page';

const COLOUR = '#3d5a80';

/** Simulates the page for paying an order of the materials store. Buttons choose the outcome. */
export function paymentPage(order: CompraMateriales): Html {
  // Typed after `total`, so it accepts the computed line totals as well as the amounts stored on
  // the order.
  const amount = (value: CompraMateriales['total']) => orderMoney(value, order.currency);
  return webPage(
    'Pago de prueba',
    COLOUR,
    html`<p>Materiales Velmora · Pedido ${orderNumber(order.id)}</p>
      <h1>Pago de prueba</h1>
      <ul>
        ${order.items.map(
          ({ name, quantity, unit_amount }) =>
            html`<li>
              <span>${name}<small>${quantity} × ${amount(unit_amount)}</small></span>
              <span>${amount(quantity * Number(unit_amount))}</span>
            </li>`,
        )}
        <li><span>Impuestos</span><span>${amount(order.tax)}</span></li>
        <li class="total"><span>Total</span><span>${amount(order.total)}</span></li>
      </ul>
      ${standing(order.id, order.status)}`,
  );
}

function standing(id: string, status: string): Html {
  // A status that `ENDED` doesn't list still gets a heading, the general one that says the order
  // can no longer be paid.
  if (status !== 'pending') {
    return html`<section>
      <h2>${ENDED[status] ?? 'Este pedido ya no se puede pagar'}</h2>
      <p>Cierra esta página para volver a la tienda.</p>
    </section>`;
  }
  // The form addresses are relative, so they replace the last segment of the page's path: a page
  // at `…/7` posts to `…/7/pagar`. With a trailing slash, the id would appear twice.
  return html`<section>
    <p>Nadie te cobra nada. Para dejarlo sin pagar, cierra esta página.</p>
    <form method="post" action="${id}/pagar"><button>Pagar</button></form>
    <form method="post" action="${id}/rechazar">
      <button class="quiet">Pagar sin fondos</button>
    </form>
  </section>`;
}

const ENDED: Partial<Record<string, string>> = {
  paid: 'Pago recibido',
  failed: 'El banco rechazó el pago',
  expired: 'La sesión de pago venció',
};

export const missingPayment = () =>
  webPage('Pago de prueba', COLOUR, html`<h1>Este pedido no existe</h1>`);
