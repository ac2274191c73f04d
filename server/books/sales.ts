/*
 * Builds a sample sales history by going through the visits of made-up clients from the oldest to
 * the newest. A visit becomes either a small job or a quote, an accepted quote becomes a job, and
 * jobs bring photos and payments. Ages count days back from today and offsets count days forward,
 * so an age of 10 is the offset -10. Each client has one `luck` object, which is handed on through
 * the client's record, visits, quotes and jobs, so adding or moving a draw can change the data
 * that follows it.
 */
import { quoteTotal } from '@/workshop/records/quote-total';
import type { Cliente, Cobro, Cotizacion, Trabajo } from '@/workshop/records/types';

import { day } from '../clock';
import { luckOf, type Luck } from '../luck';
import type { Own } from '../types';
import { person, type Person } from './people';
import { CLOTHS, EXTRAS, NOTES, PIECES } from './pieces';

/** Id of the space (workstation) of Marta's workshop. */
export const taller = 2;

type JobPhoto = Own<{ id: number; trabajo_id: number; image: string }>;
type Visit = { client: Own<Cliente>; pieces?: string[]; age: number; luck: Luck };
/**
 * Has no id, because payments aren't created in date order. `makeSales` numbers them after
 * sorting.
 */
type Payment = Omit<Own<Cobro>, 'id'>;

/** The date `offset` days from today. Sundays, when the shop is closed, become the day before. */
export function workday(offset: number) {
  const date = day(offset);
  return new Date(date).getUTCDay() === 0 ? day(offset - 1) : date;
}

/**
 * Generates two years of the workshop's sales, newest first: clients, a quote for most visits, a
 * job for each accepted quote, and its payments, half in advance and half at delivery.
 */
export function makeSales(count: number) {
  const quotes: Own<Cotizacion>[] = [];
  const jobs: Own<Trabajo>[] = [];
  const photos: JobPhoto[] = [];
  const payments: Payment[] = [];

  const people = Array.from({ length: count }, (_, i) => {
    const luck = luckOf(`client-${i}`);
    // Spreads the first visits evenly over two years, oldest first. With a count of 4, the ages
    // are 730, 547, 365 and 182.
    return { luck, age: Math.floor((1 - i / count) * 730), ...person(luck) };
  });
  const clients = people.map(clientRecord);
  const visits = people.flatMap(({ luck, age, pieces }, i): Visit[] => {
    const more = luck.whole(0, pieces ? 4 : 1);
    // Further visits fall between the first one and today, so no visit is older than its client's
    // `age`.
    const ages = [age, ...Array.from({ length: more }, () => luck.whole(0, age))];
    return ages.map((visited) => ({ client: clients[i]!, pieces, age: visited, luck }));
  });

  // Stores a job with its photos, and returns the id and status from which the caller decides on
  // payments. `due` is passed separately, because `fecha_entrega` can be null while the status
  // still depends on a number of days.
  const takeOn = (
    visit: Visit,
    job: Omit<Trabajo, 'id' | 'estado'>,
    picture: string,
    due: number,
  ) => {
    const { luck } = visit;
    const id = 501 + jobs.length;
    const estado = stateOf(due, luck);
    jobs.push({ id, taller, ...job, estado });
    const taken = estado === 'cancelado' ? 0 : luck.whole(0, estado === 'en_proceso' ? 2 : 6);
    for (let n = 0; n < taken; n++) {
      const kind = luck.pick([picture, picture, picture, 'costura', 'telas', 'armazon']);
      // `n` stays below 10, so the numbers of two jobs can't collide: job 501 with `n` = 2 gives
      // 5012, and job 502 starts at 5020.
      const image = `${kind}-${id * 10 + n}-${luck.pick(['1x1', '4x5', '3x2'])}.svg`;
      photos.push({ id: 1 + photos.length, taller, trabajo_id: id, image });
    }
    return { id, estado };
  };

  // Ids come from the length of the lists, so going from old to new makes them grow with time.
  for (const visit of visits.sort((a, b) => b.age - a.age)) {
    const { client, age, luck } = visit;
    if (luck.happens(0.1)) {
      const titulo = luck.pick(SMALL_JOBS);
      const precio = luck.whole(12, 60) * 10;
      const cliente_id = luck.happens(0.5) ? client.id : null;
      const fecha_entrega = workday(2 - age);
      const job = {
        cliente_id,
        cotizacion_id: null,
        titulo,
        descripcion: null,
        precio,
        fecha_entrega,
      };
      const { id, estado } = takeOn(visit, job, 'costura', 2 - age);
      // Small jobs are billed when they are finished, and paid on collection.
      if (estado === 'entregado' || estado === 'terminado') {
        // The offset 1 lies in the future, so `payment` leaves a finished job unpaid. A delivered
        // job was due at least 3 days ago, so its payment is in the past.
        const paid = estado === 'terminado' ? 1 : 2 - age;
        payments.push(payment(id, titulo, precio, paid, luck));
      }
      continue;
    }

    const { piece, ...quote } = writeQuote(visit);
    const id = 1201 + quotes.length;
    quotes.push({ id, taller, ...quote });
    if (quote.estado !== 'aceptada') continue;

    const { titulo, total, cliente_id, notas: descripcion } = quote;
    // The answer can't lie in the future: at age 4, a draw of 5 gives 1, which is cut to 0, today.
    const accepted = Math.min(0, luck.whole(1, 5) - age);
    const due = accepted + luck.whole(...piece.days);
    // Some jobs that are due later have no agreed date. Their status still follows from `due`.
    const fecha_entrega = due > 5 && luck.happens(0.1) ? null : workday(due);
    const job = {
      cliente_id,
      cotizacion_id: id,
      titulo,
      descripcion,
      precio: total,
      fecha_entrega,
    };
    const { id: jobId, estado } = takeOn(visit, job, piece.picture, due);
    // The settlement is the remainder, not a second rounding, so both parts add up to the total:
    // 1255 becomes 628 and 627.
    const advance = Math.round(total / 2);
    payments.push(
      payment(jobId, `Anticipo: ${titulo}`, advance, accepted + luck.whole(0, 2), luck),
    );
    if (estado !== 'entregado' && estado !== 'terminado') continue;
    // Jobs that await collection, and a few delivered ones, stay unpaid through the offset 1. For
    // the others, `due` is -3 or less, so adding up to 3 days doesn't go past today.
    const settled = estado === 'terminado' || luck.happens(0.04) ? 1 : due + luck.whole(0, 3);
    payments.push(payment(jobId, `Liquidación: ${titulo}`, total - advance, settled, luck));
  }

  for (let age = 12; age < 730; age += 31) {
    const luck = luckOf(`scraps-${age}`);
    payments.push(payment(null, 'Venta de retazos', luck.whole(15, 90) * 10, -age, luck));
  }
  // Sorts unpaid payments last. The list is reversed below, so they come first in the end.
  const when = ({ pagado_en }: Payment) => pagado_en ?? '9';
  const inOrder = payments.sort((a, b) => (when(a) < when(b) ? -1 : 1));
  // `reverse` changes the arrays in place, so it has to wait until no code looks up `clients[i]`
  // or derives an id from a length. Payments get their ids before they are reversed, which gives
  // unpaid ones the highest.
  return {
    clients: clients.reverse(),
    quotes: quotes.reverse(),
    jobs: jobs.reverse(),
    jobPhotos: photos,
    payments: inOrder.map((one, i): Own<Cobro> => ({ id: 6001 + i, ...one })).reverse(),
  };
}

const SMALL_JOBS = [
  'Cambiar el cierre de dos cojines',
  'Reparar la costura de un asiento',
  'Funda para banco de piano',
  'Cambiar cinchas de una silla',
];

function clientRecord({ luck, name, company, address }: Person & { luck: Luck }, i: number) {
  const phone = () => `+52 222 555 ${luck.whole(1000, 9999)}`;
  const telefonos = luck.happens(0.08) ? [] : luck.happens(0.15) ? [phone(), phone()] : [phone()];
  // NFD splits accented letters into a letter and a mark, and the next step removes the marks:
  // "José Núñez" becomes "jose.nunez".
  const mailbox = name
    .normalize('NFD')
    .replace(/[^\w\s]/g, '')
    .toLowerCase()
    .replace(/\s+/g, '.');
  const emails = luck.happens(0.3) ? [] : [`${mailbox}@example.com`];
  // One client has very long names, to test the layout.
  const long = i === 4 && {
    nombre: 'María José López Hernández de la Vega',
    empresa: 'Interiores y Proyectos Integrales del Centro',
  };
  // `telefono` and `email` repeat the first entry of their lists, or are null if the list is
  // empty. `long` is spread last to replace the names; for other clients it is false and adds
  // nothing.
  const client: Own<Cliente> = {
    id: 301 + i,
    taller,
    nombre: name,
    empresa: company,
    direccion: luck.happens(0.2) ? null : address,
    telefonos,
    emails,
    telefono: telefonos[0] ?? null,
    email: emails[0] ?? null,
    ...long,
  };
  return client;
}

function writeQuote({ client, pieces, age, luck }: Visit) {
  const piece = PIECES[luck.pick(pieces ?? Object.keys(PIECES))]!;
  const titulo = luck.pick(piece.titles);
  const count = luck.whole(...piece.count);
  const [cloth, price] = luck.pick(CLOTHS);
  const extras = EXTRAS.filter(() => luck.happens(0.22));
  // The cloth must stay the second item and keep its ", por metro" ending, because `makeExpenses`
  // reads `items[1]` and strips that text. The metres are rounded up: 4 pieces of 1.2 m need 5 m.
  const items = [
    { descripcion: titulo, cantidad: count, precio: tens(luck.between(...piece.work)) },
    { descripcion: `${cloth}, por metro`, cantidad: Math.ceil(piece.cloth * count), precio: price },
    ...extras.map(([descripcion, low, high]) => ({
      descripcion,
      cantidad: 1,
      precio: tens(luck.between(low, high)),
    })),
  ];
  // `makeExpenses` works out the day of the quote from `valida_hasta`, so the 30 days here and the
  // 25 there must change together.
  return {
    piece,
    cliente_id: client.id,
    titulo,
    notas: luck.happens(0.3) ? luck.pick(NOTES) : null,
    items,
    total: quoteTotal(items),
    estado: answerTo(age, luck),
    valida_hasta: day(30 - age),
  };
}

const tens = (price: number) => Math.round(price / 10) * 10;

/**
 * Picks a quote's status by its age in days. Most are accepted; some are never answered or never
 * sent.
 */
function answerTo(age: number, luck: Luck) {
  // A single draw is compared with rising limits. At an age of 30 days, 0.5 gives `aceptada`, 0.8
  // `rechazada`, 0.95 `enviada` and 0.99 `borrador`. Quotes younger than 4 days are never
  // accepted.
  const chance = luck.between(0, 1);
  if (age < 4) return chance < 0.5 ? 'borrador' : 'enviada';
  if (age < 20) return chance < 0.4 ? 'enviada' : chance < 0.9 ? 'aceptada' : 'rechazada';
  if (chance < 0.78) return 'aceptada';
  return chance < 0.92 ? 'rechazada' : chance < 0.97 ? 'enviada' : 'borrador';
}

/** Picks a job's status by the days until it is due. Some are late, some are cancelled. */
function stateOf(due: number, luck: Luck) {
  if (luck.happens(0.03)) return 'cancelado';
  // A job due 5 days ago is usually delivered, but may still be in progress and thus late. From 10
  // days past the due date, that no longer happens.
  if (due > 3 || (due > -10 && luck.happens(0.2))) return 'en_proceso';
  return due > -3 ? 'terminado' : 'entregado';
}

/** A payment made `offset` days from today. A payment in the future is still unpaid. */
function payment(
  trabajo_id: number | null,
  notas: string,
  monto: number,
  offset: number,
  luck: Luck,
): Payment {
  const metodo = luck.pick(['transferencia', 'transferencia', 'efectivo', 'tarjeta']);
  // Hours and minutes have two digits throughout, so that comparing `pagado_en` as text gives the
  // order in time.
  const time = `${luck.whole(15, 23)}:${luck.whole(10, 59)}:00`;
  return {
    taller,
    trabajo_id,
    monto,
    notas,
    metodo: offset > 0 ? null : metodo,
    pagado_en: offset > 0 ? null : `${workday(offset)} ${time}`,
  };
}
