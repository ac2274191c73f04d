import { queryOptions } from '@tanstack/react-query';

import { dataOf, isRecord, OddAnswer, textOf } from '@/core/api/answers';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { appendFile } from '@/core/device/file-part';
import { deviceZone } from '@/core/format/formatters';
import { perfil } from '@/core/profile/own-profile';

import { priceCents, quantity, type DatosCotizacion, type PartidaCotizacion } from './quote';

/** The server's analysis of the photos: one item for each line that was sent, in the same order. */
export type AnalisisCotizacion = {
  items: { description: string; unit_price: number; yards: number }[];
  currency: string;
  notes: string;
  /** Identifies this analysis in the request for the PDF. */
  ticket: string;
};

/** A long timeout, in ms: both the upload and the analysis of photos are slow. */
const PATIENCE = { timeout: 120_000, ...CHANGES_NOTHING };

/** Every PDF begins with "%PDF-", which is this in base64. */
const PDF_START = 'JVBERi0';

/** The user's own profile, which has the city and the country. */
export const ownPlaceQuery = (userId: number | undefined) =>
  queryOptions({ queryKey: ['perfil', userId, 'cotizar'], queryFn: perfil.ver });

export async function analyzeItems(
  lines: PartidaCotizacion[],
  header: DatosCotizacion,
): Promise<AnalisisCotizacion> {
  const body = await quoteBody(lines, header);
  const { data } = await api.post('/velmora/estimado-ia/partidas/analizar', body, PATIENCE);
  return dataOf(data);
}

/** Fetches the PDF of a quote as base64 text. */
export async function itemsPdf(
  lines: PartidaCotizacion[],
  header: DatosCotizacion,
  ticket: string,
): Promise<string> {
  const body = await quoteBody(lines, header, ticket);
  const { data } = await api.post('/velmora/estimado-ia/partidas/pdf', body, PATIENCE);
  const pdf = data?.data?.pdf;
  if (typeof pdf !== 'string' || !pdf.startsWith(PDF_START)) {
    throw new Error('No recibimos un PDF válido.');
  }
  return pdf;
}

/**
 * The request body for the analysis and for the PDF. Photos are numbered across all lines, and each
 * line lists the numbers of its own photos.
 */
export async function quoteBody(
  lines: PartidaCotizacion[],
  header: DatosCotizacion,
  ticket?: string,
): Promise<FormData> {
  const form = new FormData();
  const append = (field: string, value: string | number | undefined) => {
    if (value !== undefined) form.append(field, String(value));
  };

  append('client_name', header.client.trim());
  append('city', header.city.trim());
  append('country', header.country.trim());
  append('currency', header.currency);
  append('notes', header.notes);
  append('timezone', deviceZone());
  append('ticket', ticket);

  let photoCount = 0;
  for (const [i, line] of lines.entries()) {
    const cents = priceCents(line.unitPrice);
    append(`items[${i}][description]`, line.description.trim());
    append(`items[${i}][quantity]`, quantity(line.quantity));
    append(`items[${i}][measurements]`, line.measurements);
    append(`items[${i}][unit_price]`, cents === undefined ? undefined : cents / 100);
    append(`items[${i}][yards]`, line.yards);
    for (const { uri, type } of line.photos) {
      const n = photoCount++;
      append(`items[${i}][photo_indices][]`, n);
      const name = type === 'image/png' ? `foto-${n}.png` : `foto-${n}.jpg`;
      await appendFile(form, 'photos[]', { uri, name, type: type ?? 'image/jpeg' });
    }
  }
  return form;
}

/**
 * Merges the analysis into the quote's lines. Throws if they don't match: a price on the wrong
 * piece of furniture, or none at all, would be worse than an error.
 */
export function analysedLines(
  lines: PartidaCotizacion[],
  { items, ticket }: AnalisisCotizacion,
): PartidaCotizacion[] {
  const fits =
    Array.isArray(items) &&
    items.length === lines.length &&
    items.every((item) => isRecord(item) && Number.isFinite(item.unit_price)) &&
    !!textOf(ticket);
  if (!fits) throw new OddAnswer();
  return lines.map((line, i) => {
    const { description, unit_price, yards } = items[i]!;
    return {
      ...line,
      description: textOf(description).trim() || line.description,
      unitPrice: String(unit_price),
      yards: Number.isFinite(yards) ? yards : undefined,
    };
  });
}
