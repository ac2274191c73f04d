/*
 * Keeps each workshop's document design and draws its quotes as PDF files. shopOf joins the
 * business data with the logo and colour, letterhead shapes these for printing, and draw combines
 * them with the content of a document. Real quotes and the preview share draw, so both look the
 * same for the same design.
 */
import parsePhoneNumber from 'libphonenumber-js/min';

import { MODELOS, type Modelo } from '@/workshop/documents/designs';
import type { Cotizacion } from '@/workshop/records/types';

import { checkFields, found, refuse } from '../../answers';
import { taller as losAlamos } from '../../books/sales';
import { day } from '../../clock';
import { quotePdf } from '../../documents/quote-pdf';
import type { QuoteSheet } from '../../documents/quote-sheet';
import { askedRow, ownWorkshop } from '../../own-records';
import type { Api, Ctx, Own, World } from '../../types';
import { findImage } from '../images';

type Design = { modelo: Modelo; color: string; pie: string | null };

/**
 * Shared by all workshops that have not saved a design. Saving puts a new object in the map, so
 * this one stays unchanged.
 */
const PLAIN: Design = { modelo: 'clasico', color: '#B38A45', pie: null };
const LONGEST_FOOTER = 500;

/** The design of each workshop's documents. Workshops without an entry have the plain design. */
export const seed = () =>
  new Map<number, Design>([
    [
      losAlamos,
      {
        modelo: 'clasico',
        color: '#B4532F',
        pie: 'Garantía de un año en costuras y estructura. Gracias por confiar en nuestro taller.',
      },
    ],
  ]);

const designOf = (world: World, taller: number) => world.documentDesign.get(taller) ?? PLAIN;

/** A workshop's business data, logo and colour, as its clients see them. */
export function shopOf(world: World, taller: number) {
  // The business data is required, whereas a missing logo is accepted.
  const business = found(world.ownBusiness.get(taller));
  const logo = world.spaces.find(({ id }) => id === taller)?.logo_url;
  return { business, logo, color: designOf(world, taller).color };
}

type Content = Pick<QuoteSheet, 'client' | 'number' | 'title' | 'validUntil' | 'items' | 'notes'>;

/** The data that all documents of a workshop share, and their design. */
export function letterhead(world: World, taller: number) {
  const { business, logo } = shopOf(world, taller);
  const { modelo, color, pie } = designOf(world, taller);
  const { nombre, direccion, codigo_postal, ciudad, estado, telefono, email, web } = business;
  // Missing parts leave no stray spaces or commas: '72000', 'Cholula' and 'Puebla' give '72000
  // Cholula, Puebla', and without a postal code or state just 'Cholula'.
  const town = [`${codigo_postal} ${ciudad}`.trim(), estado].filter(Boolean).join(', ');
  // No default country is given, so a number without its international prefix cannot be parsed and
  // is printed as it was typed.
  const phone = parsePhoneNumber(telefono)?.formatInternational() ?? telefono;
  // The order here is the order on paper. Empty lines are removed below, and the web address loses
  // its scheme.
  const lines = [direccion, town, phone, email, web.replace(/^https?:\/\//, '')];
  const shop: QuoteSheet['shop'] = {
    name: nombre,
    lines: lines.filter(Boolean),
    logo: logo ? findImage(world, logo) : undefined,
  };
  // An empty currency also falls back to USD, which is why this uses || and not ??.
  return { modelo, color, head: { shop, currency: business.moneda || 'USD', footer: pie } };
}

async function draw(world: World, taller: number, content: Content, model?: Modelo) {
  // A given model replaces only the stored layout; the colour and footer still come from the
  // workshop. This lets the preview show a layout that has not been saved.
  const { modelo, color, head } = letterhead(world, taller);
  return new Uint8Array(await quotePdf({ ...content, ...head }, model ?? modelo, color));
}

/** Renders the PDF of a quote. */
export function drawQuote(world: World, quote: Own<Cotizacion>) {
  const { id, taller, cliente_id, titulo, valida_hasta, items, notas } = quote;
  const client = world.clients.find((one) => one.id === cliente_id);
  // Empty client details are skipped by the flatMap below, so they leave no blank lines. A quote
  // without a client is drawn with null in its place.
  const lines = client ? [client.empresa, client.direccion, client.telefono, client.email] : [];
  return draw(world, taller, {
    client: client ? { name: client.nombre, lines: lines.flatMap((one) => one || []) } : null,
    number: id,
    title: titulo,
    validUntil: valida_hasta ?? null,
    items: items ?? [],
    notes: notas ?? null,
  });
}

const sendPdf = (c: Ctx, file: Uint8Array<ArrayBuffer>) =>
  c.body(file, 200, { 'content-type': 'application/pdf' });

export function paths(api: Api) {
  api.get('/taller/documentos', (c) => c.json({ data: designOf(c.get('world'), ownWorkshop(c)) }));

  api.put('/taller/documentos', (c) => {
    const { modelo, color, pie } = c.get('body');
    // The footer may have exactly 500 characters, and its length is checked before the spaces
    // around it are trimmed.
    checkFields({
      modelo: !MODELOS.includes(modelo) && 'Elige un diseño.',
      color: !/^#[\da-f]{6}$/i.test(color) && 'Usa un color como #B38A45.',
      pie: (pie ?? '').length > LONGEST_FOOTER && `El pie admite ${LONGEST_FOOTER} letras.`,
    });
    // A footer of nothing but spaces is stored as null, the same as no footer.
    const stored: Design = { modelo, color, pie: pie?.trim() || null };
    c.get('world').documentDesign.set(ownWorkshop(c), stored);
    return c.json({ data: stored });
  });

  api.get('/taller/documentos/preview', async (c) => {
    // Looking the name up in MODELOS yields a known model or undefined, so unknown and missing
    // names are refused alike.
    const model = MODELOS.find((one) => one === c.req.query('modelo'));
    if (!model) refuse(422, 'Elige un diseño.');
    // The date is added for each request; as part of the constant it would stay at the day the
    // server started.
    const sample = { ...SAMPLE, validUntil: day(30) };
    return sendPdf(c, await draw(c.get('world'), ownWorkshop(c), sample, model));
  });

  api.get('/taller/cotizaciones/:id{\\d+}/pdf', async (c) => {
    const { quotes } = c.get('world');
    // The quote is looked up with askedRow before drawing, and its own taller then decides the
    // letterhead.
    return sendPdf(c, await drawQuote(c.get('world'), askedRow(c, quotes)));
  });
}

/**
 * Example content for the preview. It mixes quantities, a long description and several lines: 7840
 * + 2640 + 1860 + 450 makes 12,790.
 */
const SAMPLE: Omit<Content, 'validUntil'> = {
  client: {
    name: 'Ana Cliente de Muestra',
    lines: ['Casa de Muestra', 'Av. Reforma 1204, Puebla', 'ana@example.com'],
  },
  number: 1000,
  title: 'Restaurar sofá Chesterfield',
  items: [
    { descripcion: 'Restaurar sofá Chesterfield', cantidad: 1, precio: 7840 },
    { descripcion: 'Piel sintética color miel, por metro', cantidad: 11, precio: 240 },
    {
      descripcion: 'Espuma de alta densidad en asientos y respaldo, con guata nueva',
      cantidad: 3,
      precio: 620,
    },
    { descripcion: 'Recoger y entregar a domicilio', cantidad: 1, precio: 450 },
  ],
  notes: 'La madera y las patas originales se conservan.',
};
