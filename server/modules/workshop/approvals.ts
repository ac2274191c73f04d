/*
 * Lets a client answer a quote and pay its advance through a link with a random key. The
 * workshop's route creates the link and marks the quote as sent; the open routes find the quote by
 * that key. Accepting creates a job and a payment, and becameOf finds them again later through
 * cotizacion_id and trabajo_id. Each answer or payment ends in a redirect to the page, which reads
 * the current state again.
 */
import { randomUUID } from 'node:crypto';

import { advanceOf } from '@/workshop/records/quote-total';
import type { Cotizacion, Trabajo } from '@/workshop/records/types';

import { shopOf } from './document-design';
import { addressIn, nextId, refuse } from '../../answers';
import { day } from '../../clock';
import { approvalPage, missingPage } from '../../documents/approval-page';
import { PAGE_HEADERS } from '../../documents/web-page';
import { askedRow, ownerOf, todayAt } from '../../own-records';
import type { Api, Ctx, Own, World } from '../../types';
import { newsOfJob, notify } from '../notifications';

/** Approval links: random key to quote id. Anyone who has the link can answer for the client. */
export const seed = () => new Map<string, number>();

const PAGE = '/aprobacion/:key';

/**
 * The last day still counts, because the comparison is strict. A quote without a date does not
 * expire.
 */
const hasExpired = ({ valida_hasta }: Cotizacion) => !!valida_hasta && valida_hasta < day();

export function paths(api: Api) {
  api.post('/taller/cotizaciones/:id{\\d+}/enlace', (c) => {
    const { approvals, quotes } = c.get('world');
    const quote = askedRow(c, quotes);
    // An accepted quote skips the checks and keeps its status, so its link stays obtainable after
    // the date has passed. Any other quote, including a rejected one, becomes 'enviada' and can be
    // answered again.
    if (quote.estado !== 'aceptada') {
      if (quote.cliente_id === null) refuse(422, 'Agrega un cliente.');
      // Written as a negation so that a missing or NaN total is refused along with zero and
      // negative ones.
      if (!(quote.total > 0)) refuse(422, 'La cotización no tiene precio.');
      if (hasExpired(quote)) refuse(422, 'La cotización venció. Guárdala de nuevo.');
      quote.estado = 'enviada';
    }
    // The map goes from key to quote, so an existing link is searched by value. Asking again
    // returns the same URL, and links already given out keep working.
    const [known] = [...approvals].find(([, id]) => id === quote.id) ?? [];
    const key = known ?? randomUUID();
    approvals.set(key, quote.id);
    const url = addressIn(c, PAGE.replace(':key', key));
    return c.json({ data: { url } });
  });
}

export function openPaths(api: Api) {
  const quoteOf = (c: Ctx) => {
    const { approvals, quotes } = c.get('world');
    // An unknown key gives undefined, which matches no quote id, so the page answers 404 and the
    // other routes change nothing.
    return quotes.find(({ id }) => id === approvals.get(c.req.param('key') ?? ''));
  };

  api.get(PAGE, (c) => {
    const quote = quoteOf(c);
    if (!quote) return c.html(missingPage(), 404, PAGE_HEADERS);
    const { clients } = c.get('world');
    // Both are undefined until the quote has been accepted.
    const { job, advance } = becameOf(c.get('world'), quote);
    const page = approvalPage({
      key: c.req.param('key'),
      quote,
      shop: shopOf(c.get('world'), quote.taller),
      client: clients.find(({ id }) => id === quote.cliente_id)?.nombre,
      hasExpired: hasExpired(quote),
      order: job?.id,
      advance,
    });
    return c.html(page, 200, PAGE_HEADERS);
  });

  api.post(`${PAGE}/:answer{aceptar|rechazar}`, (c) => {
    const quote = quoteOf(c);
    // A repeated or late answer changes nothing: the page shows the quote's current status.
    if (quote?.estado === 'enviada' && !hasExpired(quote)) {
      if (c.req.param('answer') === 'aceptar') accept(c.get('world'), quote);
      else quote.estado = 'rechazada';
    }
    // The path is relative to the answer's URL: from /aprobacion/K/aceptar, '../K' leads to
    // /aprobacion/K. Status 303 makes the browser fetch it with GET, so reloading does not send
    // the answer again.
    return c.redirect(`../${c.req.param('key')}`, 303);
  });

  api.post(`${PAGE}/pagar`, (c) => {
    const quote = quoteOf(c);
    const { job, advance } = quote ? becameOf(c.get('world'), quote) : {};
    // An advance that is already paid is left alone, so a repeated request neither changes its
    // date nor notifies the owner twice.
    if (job && advance && !advance.pagado_en) {
      advance.pagado_en = todayAt(c.get('world'), job.taller);
      advance.metodo = 'tarjeta';
      tellOwner(c.get('world'), job, {
        ...newsOfJob(job, c.get('world')),
        titulo: 'Anticipo pagado',
        texto: `Ya recibiste el anticipo de: ${job.titulo}.`,
      });
    }
    return c.redirect(`../${c.req.param('key')}`, 303);
  });
}

/** The job that was created from an accepted quote, and its first payment, the advance. */
function becameOf({ jobs, payments }: World, quote: Cotizacion) {
  const job = jobs.find(({ cotizacion_id }) => cotizacion_id === quote.id);
  // New payments are put at the front, so sorting by id finds the earliest one. The filter returns
  // a new array, so the sort does not reorder the world's list.
  const [advance] = payments
    .filter(({ trabajo_id }) => job && trabajo_id === job.id)
    .sort((a, b) => a.id - b.id);
  return { job, advance };
}

/**
 * Accepts a quote: creates a job, bills half of it in advance, and notifies the workshop's owner.
 */
function accept(world: World, quote: Own<Cotizacion>) {
  const { jobs, payments } = world;
  const { id, taller, cliente_id, titulo, notas = null, total } = quote;
  // This status is what stops a second acceptance, since the route only accepts quotes that are
  // still 'enviada'.
  quote.estado = 'aceptada';
  const job = {
    id: nextId(jobs),
    taller,
    cliente_id,
    cotizacion_id: id,
    titulo,
    descripcion: notas,
    estado: 'en_proceso',
    precio: total,
    fecha_entrega: null,
  };
  // Stored before the payment, which refers to the job by its id.
  jobs.unshift(job);
  payments.unshift({
    id: nextId(payments),
    taller,
    trabajo_id: job.id,
    monto: advanceOf(total),
    notas: `Anticipo: ${titulo}`,
    metodo: null,
    pagado_en: null,
  });
  tellOwner(world, job, newsOfJob(job, world));
}

function tellOwner(world: World, { taller }: Own<Trabajo>, news: ReturnType<typeof newsOfJob>) {
  // A workshop without an owner simply gets no notification; the acceptance or payment still
  // stands.
  const owner = ownerOf(world, taller);
  if (owner) notify(world, owner.personId, news);
}
