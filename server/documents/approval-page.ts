import { html } from 'hono/html';

import type { Cobro, Cotizacion } from '@/workshop/records/types';

import { longDay, money, quantity, validity } from './wording';

type Approval = {
  /** What the page's address ends with. */
  key: string;
  quote: Cotizacion;
  shop: { business: { nombre: string; moneda: string }; logo?: string | null; color: string };
  client?: string;
  hasExpired: boolean;
  /** What an accepted quote became. */
  order?: number;
  advance?: Cobro;
};
type Html = ReturnType<typeof html>;

/** Where a client reads a quote and answers it. What people wrote goes in as text, never as markup. */
export function approvalPage(approval: Approval): Html {
  const { quote, shop, client } = approval;
  const { id, titulo, items, total, notas } = quote;
  const { nombre, moneda } = shop.business;
  const amount = (value: number) => money(value, moneda || 'USD');
  const rows = (items ?? []).map(
    ({ descripcion, cantidad, precio }) =>
      html`<li>
        <span>${descripcion}<small>${quantity(cantidad)} × ${amount(precio)}</small></span>
        <span>${amount(cantidad * precio)}</span>
      </li>`,
  );
  return page(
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

/** How things stand with the quote, and what the client can do about it. */
function standing(approval: Approval, amount: (value: number) => string): Html {
  const { key, quote, hasExpired, order, advance } = approval;
  if (quote.estado === 'aceptada') {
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
  return html`<section>
    <p>
      ${validity({ validUntil: quote.valida_hasta ?? null })}. Al aceptar, el taller toma tu trabajo
      y recibes la factura del anticipo del 50 %: <b>${amount(quote.total / 2)}</b>.
    </p>
    <form method="post" action="${key}/aceptar"><button>Aceptar cotización</button></form>
    <form method="post" action="${key}/rechazar"><button class="quiet">Rechazar</button></form>
  </section>`;
}

export const missingPage = () =>
  page(
    'Cotización',
    '#20252b',
    html`<h1>Esta cotización ya no está disponible</h1>
      <p>Pide al taller que te envíe un enlace nuevo.</p>`,
  );

const page = (title: string, colour: string, content: Html) =>
  html`<!doctype html>
    <html lang="es">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <meta name="robots" content="noindex" />
        <title>${title}</title>
        <style>
          body {
            margin: 0;
            padding: 24px 16px;
            background: #f2f3f4;
            color: #20252b;
            font:
              16px/1.5 system-ui,
              sans-serif;
            overflow-wrap: anywhere;
          }
          main {
            max-width: 560px;
            margin: auto;
            padding: 24px;
            border-top: 5px solid ${colour};
            border-radius: 6px;
            background: #fff;
          }
          header {
            display: flex;
            align-items: center;
            gap: 12px;
            margin-bottom: 24px;
          }
          img {
            width: 48px;
            height: 48px;
            border-radius: 8px;
            object-fit: cover;
          }
          p,
          h1,
          h2 {
            margin: 0 0 8px;
          }
          h1 {
            font-size: 25px;
            line-height: 1.25;
          }
          h2 {
            font-size: 19px;
          }
          ul {
            margin: 20px 0;
            padding: 0;
            list-style: none;
          }
          li {
            display: flex;
            justify-content: space-between;
            gap: 16px;
            padding: 12px 0;
            border-bottom: 1px solid #e3e6e9;
          }
          li span:last-child {
            white-space: nowrap;
          }
          small {
            display: block;
            color: #5c646c;
          }
          .total {
            border: 0;
            font-size: 20px;
            font-weight: 700;
          }
          .notes {
            color: #5c646c;
            white-space: pre-line;
          }
          section {
            margin-top: 24px;
            padding: 16px;
            border-radius: 6px;
            background: #f2f3f4;
          }
          button {
            width: 100%;
            min-height: 48px;
            margin-top: 8px;
            border: 1px solid #20252b;
            border-radius: 6px;
            background: #20252b;
            color: #fff;
            font: inherit;
            font-weight: 600;
            cursor: pointer;
          }
          .quiet {
            background: none;
            color: #20252b;
          }
        </style>
      </head>
      <body>
        <main>${content}</main>
      </body>
    </html>`;
