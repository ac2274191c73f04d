/*
 * Describes attachments by name, MIME type and a function that yields their bytes. The samples
 * draw their bytes anew on each call, while an upload is read once and its bytes stay in memory.
 * The mail routes await content(world) both to measure a file and to send it, so synchronous and
 * asynchronous sources work alike.
 */
import { day } from '../../clock';
import { quotePdf } from '../../documents/quote-pdf';
import type { QuoteSheet } from '../../documents/quote-sheet';
import { contentSent } from '../../file-content';
import { swatch } from '../../pictures/swatch';
import type { World } from '../../types';
import { drawQuote } from '../workshop/document-design';

type Content = Uint8Array<ArrayBuffer>;

/** A mail's attachment. The content of most samples is only generated when it is opened. */
export type MailFile = {
  name: string;
  mime: string;
  content: (world: World) => Content | Promise<Content>;
};

export const quoteFile = (id: number): MailFile => ({
  name: `Cotización ${id}.pdf`,
  mime: 'application/pdf',
  // Looks the quote up when the file is opened, so the PDF follows later changes to it. The quote
  // with this id must still be in world.quotes then.
  content: (world) =>
    drawQuote(
      world,
      world.quotes.find((quote) => quote.id === id)!,
    ),
});

export const clothPicture = (name: string, colour: string): MailFile => ({
  name: `${name}.png`,
  mime: 'image/png',
  content: () => swatch(colour),
});

const velvet = (name: string, precio: number) => ({
  descripcion: `Terciopelo ${name}, por metro`,
  cantidad: 10,
  precio,
});
const items = [velvet('verde olivo', 318), velvet('azul petróleo', 318), velvet('vino', 342)];

export const supplierOffer: MailFile = {
  name: 'Telas Serdán - terciopelos.pdf',
  mime: 'application/pdf',
  // Built per call, so the offer is valid for seven days from the day it is opened.
  content: async () => {
    const sheet: QuoteSheet = {
      shop: {
        name: 'Telas Serdán',
        lines: ['Calle 16 de Septiembre 1102, Puebla', 'ventas@telasserdan.example'],
      },
      client: { name: 'Tapicería Los Álamos', lines: ['Marta Ibáñez'] },
      number: 88214,
      title: 'Terciopelos de temporada',
      validUntil: day(7),
      items,
      notes: 'Precio para talleres. Entrega en Puebla sin costo a partir de 20 metros.',
      currency: 'MXN',
      footer: null,
    };
    return new Uint8Array(await quotePdf(sheet, 'moderno', '#4C7A5B'));
  },
};

/** Converts an uploaded file to an attachment. */
export async function keepFile(sent: File): Promise<MailFile> {
  // Read before the attachment exists; later calls of content() return these same bytes.
  const content = await contentSent(sent);
  return { name: sent.name, mime: sent.type, content: () => content };
}
