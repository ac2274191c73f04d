/*
 * Simulates an estimate made from photos of furniture, in two requests. The first proposes a
 * description and price for each item, chosen by words in the text and not by the images, and
 * returns a ticket. The second takes the items again with their final prices and makes the PDF,
 * but only for a ticket in `photoQuotes`. Both read the form through `sentItems`, so the same
 * checks apply to each.
 */
import { letterhead } from './document-design';
import { checkFields, isBlank, plain, refuse, takeTime } from '../../answers';
import { day } from '../../clock';
import { quotePdf } from '../../documents/quote-pdf';
import type { QuoteSheet } from '../../documents/quote-sheet';
import type { Api, Ctx } from '../../types';

type Kind = {
  /**
   * Tested against the description after `plain`, so the patterns are written in lower case and
   * without accents.
   */
  words: RegExp;
  /** Price of the work on one piece of furniture, in US dollars. */
  price: number;
  /**
   * Returned with the proposal, but not part of the price.
   */
  yards: number;
  /**
   * Completes the sentence "Incluye …" in the proposed description, hence no capital or full stop.
   */
  work: string;
};

/** Kinds of work. The first one whose words occur in an item's description sets its price. */
const KINDS: Kind[] = [
  { words: /cojin|almohad/, price: 35, yards: 0.75, work: 'funda con cierre y relleno nuevo' },
  { words: /cabecer/, price: 260, yards: 3, work: 'espuma nueva, guata y montaje' },
  { words: /banc|puf|taburete/, price: 120, yards: 1.5, work: 'espuma de alta densidad' },
  { words: /silla/, price: 95, yards: 1, work: 'espuma nueva y grapado' },
  { words: /sillon|butaca/, price: 340, yards: 6, work: 'cinchas, espuma nueva y costuras' },
  { words: /sofa|sala/, price: 780, yards: 14, work: 'cinchas, espuma nueva y costuras dobles' },
  { words: /./, price: 180, yards: 3, work: 'desmontaje, relleno nuevo y acabado' },
];

/** Approximate exchange rates for one US dollar. In other currencies, prices aren't converted. */
const RATES: Record<string, number> = { MXN: 18, COP: 4000, ARS: 1200, CLP: 950, PEN: 3.7 };

const ANALYSIS_MS = 4_000;
const LARGEST = 2_048_000;

/** Ids of the finished photo analyses. A request for a quote's PDF has to contain one of them. */
export const seed = () => new Set<string>();

type Item = {
  description: string;
  quantity: number;
  measurements: string;
  /**
   * Undefined if the form has no such field, which is how a first analysis is recognized. Text
   * that isn't a number becomes NaN.
   */
  unit_price?: number;
  photos: File[];
};

/** Reads the items from the form, which has a field per property and refers to photos by index. */
function sentItems(c: Ctx): Item[] {
  const body = c.get('body');
  const photos: unknown[] = body['photos[]'] ?? [];
  const items: Item[] = [];
  // Reading stops at the first index without a description, so with items 0 and 2 only item 0 is
  // read.
  for (let i = 0; `items[${i}][description]` in body; i++) {
    const field = (name: string) => body[`items[${i}][${name}]`];
    // The odd name closes one bracket and opens the next: for item 0 it gives the key
    // `items[0][photo_indices][]`.
    const indices: string[] = field('photo_indices][') ?? [];
    items.push({
      description: field('description'),
      quantity: Number(field('quantity')),
      measurements: field('measurements') ?? '',
      unit_price: field('unit_price') === undefined ? undefined : Number(field('unit_price')),
      photos: indices.map((index) => photos[Number(index)] as File),
    });
  }
  checkFields({
    client_name: isBlank(body.client_name) && 'Escribe el nombre del cliente.',
    city: isBlank(body.city) && 'Escribe la ciudad.',
    country: isBlank(body.country) && 'Escribe el país.',
    currency: !/^[A-Z]{3}$/.test(body.currency) && 'La moneda tiene tres letras.',
    items:
      !(items.length >= 1 && items.length <= 10 && items.every(isWhole)) &&
      'Cada partida necesita descripción, cantidad y al menos una foto.',
  });
  return items;
}

/**
 * An index without a photo yields undefined despite the cast to `File`, and `instanceof` catches
 * it here. A quantity that became NaN fails the comparison.
 */
const isWhole = ({ description, quantity, photos }: Item) =>
  !isBlank(description) &&
  quantity >= 1 &&
  photos.length > 0 &&
  photos.every((photo) => photo instanceof File && photo.size <= LARGEST);

function proposal({ description, unit_price }: Item, currency: string) {
  const text = plain(description);
  // The last kind matches any character, and `isWhole` has already refused blank descriptions, so
  // a kind is found.
  const { price, yards, work } = KINDS.find(({ words }) => words.test(text))!;
  // An armchair at 340 dollars becomes 340 * 18 = 6120 in MXN, and stays 340 in EUR, which has no
  // rate.
  const local = Math.round(price * (RATES[currency] ?? 1));
  return {
    description: /incluye/.test(text)
      ? description
      : `${description.replace(/\.$/, '')}. Incluye ${work}.`,
    // A price that the user has entered is kept.
    unit_price: text.includes('sin precio') ? null : (unit_price ?? local),
    yards,
  };
}

export function paths(api: Api) {
  api.post('/velmora/estimado-ia/partidas/analizar', async (c) => {
    const items = sentItems(c);
    const { ownBusiness, photoQuotes } = c.get('world');
    // Words in the descriptions bring about special cases: "lento" extends the wait from 4 to 40
    // seconds, "incompleto" drops the first proposal, and "sin precio" leaves an item without a
    // price.
    const typed = plain(items.map(({ description }) => description).join(' '));
    await takeTime(c, typed.includes('lento') ? 10 * ANALYSIS_MS : ANALYSIS_MS);

    const own = ownBusiness.get(c.get('account').workshop?.workstation_id ?? 0)?.moneda;
    const isFirst = items.every(({ unit_price }) => unit_price === undefined);
    // The workshop's own currency replaces the one sent only while no item has a price. After that
    // the sent currency stays, since kept prices aren't converted.
    const currency = (isFirst && own) || c.get('body').currency;
    const proposals = items.map((item) => proposal(item, currency));
    const ticket = crypto.randomUUID();
    photoQuotes.add(ticket);
    return c.json({
      data: {
        items: typed.includes('incompleto') ? proposals.slice(1) : proposals,
        currency,
        notes: 'La tela se cotiza aparte. El precio puede cambiar al revisar la estructura.',
        ticket,
      },
    });
  });

  api.post('/velmora/estimado-ia/partidas/pdf', async (c) => {
    const items = sentItems(c);
    const { ticket, client_name, city, country, currency, notes } = c.get('body');
    const world = c.get('world');
    if (!world.photoQuotes.has(ticket)) refuse(422, 'Vuelve a crear el estimado.');
    // The negated comparison refuses a missing price and NaN, but accepts 0.
    if (items.some(({ unit_price }) => !(unit_price! >= 0))) refuse(422, 'Falta un precio.');

    // An account without a workshop gets a plain design, headed by the user's own name and the
    // city from the form.
    const { workshop, name, lastname } = c.get('account');
    const { modelo, color, head } = workshop
      ? letterhead(world, workshop.workstation_id)
      : {
          modelo: 'minimalista' as const,
          color: '#B38A45',
          head: {
            shop: { name: `${name} ${lastname}`, lines: [`${city}, ${country}`] },
            footer: null,
          },
        };
    // The number is the ticket's position in the set, which keeps the order of insertion: the
    // third analysis gets 3, and its PDF has the same number each time. A single item gives the
    // title up to its first full stop, so "Silla. Incluye espuma" becomes "Silla".
    const sheet: QuoteSheet = {
      ...head,
      client: { name: client_name, lines: [] },
      number: [...world.photoQuotes].indexOf(ticket) + 1,
      title: items.length > 1 ? `${items.length} muebles` : items[0]!.description.split('.')[0]!,
      validUntil: day(15),
      items: items.map(({ description, measurements, quantity, unit_price }) => ({
        descripcion: measurements.trim() ? `${description} Medidas: ${measurements}` : description,
        cantidad: quantity,
        precio: unit_price!,
      })),
      notes,
      currency,
    };
    const pdf = await quotePdf(sheet, modelo, color);
    return c.json({ data: { pdf: pdf.toString('base64') } });
  });
}
