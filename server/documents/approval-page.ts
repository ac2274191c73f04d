/*
 * Builds the HTML that a client sees for a quote: a header with the shop's name, the items with
 * their total, and a closing section that depends on the quote's state. approvalPage passes its
 * amount function on to standing, so both show money in the same currency. standing picks one of
 * four sections, and its forms post to addresses under the page's own key. missingPage stands in
 * when there is no quote to show.
 */
import { html } from 'hono/html';

import { advanceOf, lineTotal } from '@/workshop/records/quote-total';
import type { Cobro, Cotizacion } from '@/workshop/records/types';

import { webPage, type Html } from './web-page';
import { longDay, money, quantity, validity } from './wording';

type Approval = {
  /** The last segment of the page's URL. */
  key: string;
  quote: Cotizacion;
  shop: { business: { nombre: string; moneda: string }; logo?: string | null; color: string };
  client?: string;
  hasExpired: boolean;
  /** The number of the order that was created when the quote was accepted. */
  order?: number;
  advance?: Cobro;
};

/**
 * The web page on which a client reads a quote and accepts or declines it. User texts are escaped.
 */
export function approvalPage(approval: Approval): Html {
  const { quote, shop, client } = approval;
  const { id, titulo, items, total, notas } = quote;
  const { nombre, moneda } = shop.business;
  const amount = (value: number) => money(value, moneda || 'USD');
  // A quote without items gives an empty list. The rows are already escaped html results, so the
  // outer template inserts them without escaping them again.
  const rows = (items ?? []).map(
    ({ descripcion, cantidad, precio }) =>
      html`<li>
        <span>${descripcion}<small>${quantity(cantidad)} × ${amount(precio)}</small></span>
        <span>${amount(lineTotal({ cantidad, precio }))}</span>
      </li>`,
  );
  return webPage(
    `Cotización ${id} · ${nombre}`,
    shop.color,
    html`<header>
        ${shop.logo && html`<img src="/api/v1/admin/image/${shop.logo}" alt="" />`}
        <b>${nombre}</b>
      </header>
      <p>Cotización N.º ${id}${client && html` para ${client}`}</p>
      <h1>${titulo}</h1>
      <ul>
        ${rows}
        <li class="total"><span>Total ${moneda}</span><span>${amount(total)}</span></li>
      </ul>
      ${notas && html`<p class="notes">${notas}</p>`} ${standing(approval, amount)}`,
  );
}

/** The quote's status, with the buttons that the client can use. */
function standing(approval: Approval, amount: (value: number) => string): Html {
  // The order of the checks matters: an accepted quote keeps its invoice and payment button even
  // after its validity has run out, because expiry is tested last.
  const { key, quote, hasExpired, order, advance } = approval;
  if (quote.estado === 'aceptada') {
    // The payment date decides both the wording and whether the payment button appears, so a paid
    // advance can't be paid again from this page.
    const paid = advance?.pagado_en;
    return html`<section>
      <h2>Cotización aceptada</h2>
      ${order && html`<p>Tu trabajo es la orden #${order}.</p>`}
      ${
        advance &&
        html`<p>
          Factura del anticipo: <b>${amount(Number(advance.monto))}</b><br />
          ${paid ? `Pagada el ${longDay(paid)}` : 'Pendiente de pago'}
        </p>`
      }
      ${
        advance &&
        !paid &&
        html`<form method="post" action="${key}/pagar"><button>Pagar el anticipo</button></form>`
      }
    </section>`;
  }
  if (quote.estado === 'rechazada') {
    return html`<section>
      <h2>Cotización rechazada</h2>
      <p>Si cambias de opinión, pide al taller que te la envíe de nuevo.</p>
    </section>`;
  }
  if (hasExpired) {
    return html`<section>
      <h2>Esta cotización venció</h2>
      <p>Pide al taller que te la envíe de nuevo.</p>
    </section>`;
  }
  // The form addresses are relative to the page's URL, whose last segment is the key. On a page
  // ending in /abc, "abc/aceptar" therefore leads to /abc/aceptar beside it.
  return html`<section>
    <p>
      ${validity({ validUntil: quote.valida_hasta ?? null })}. Al aceptar, el taller toma tu trabajo
      y recibes la factura del anticipo del 50 %: <b>${amount(advanceOf(quote.total))}</b>.
    </p>
    <form method="post" action="${key}/aceptar"><button>Aceptar cotización</button></form>
    <form method="post" action="${key}/rechazar"><button class="quiet">Rechazar</button></form>
  </section>`;
}

export const missingPage = () =>
  webPage(
    'Cotización',
    '#20252b',
    html`<h1>Esta cotización ya no está disponible</h1>
      <p>Pide al taller que te envíe un enlace nuevo.</p>`,
  );
