import { readNumber } from '@/core/format/read-number';
import { quoteTotal } from '@/workshop/records/quote-total';
import { cotizaciones } from '@/workshop/records/resources';
import type { Cotizacion, PartidaDeCotizacion } from '@/workshop/records/types';

/** The fields of one line of a quote, as typed texts. */
export type QuoteLine = Record<keyof PartidaDeCotizacion, string>;

/**
 * The fields of the quote editor. The title can't be edited: an existing quote keeps its own, and a
 * new one is named after its first line.
 */
export type QuoteForm = {
  cliente_id: number | null;
  titulo: string;
  notas: string;
  lines: QuoteLine[];
};

/**
 * The decimals allowed in a quantity: more than in a price, since fabric is measured in fractions.
 */
export const QUANTITY_DECIMALS = 4;

export const NEW_LINE: QuoteLine = { descripcion: '', cantidad: '1', precio: '' };

export const newQuote = (cliente_id: number | null = null): QuoteForm => ({
  cliente_id,
  titulo: '',
  notas: '',
  lines: [NEW_LINE],
});

export function formOfQuote({ cliente_id, titulo, notas, items }: Cotizacion): QuoteForm {
  const lines = items?.map(({ descripcion, cantidad, precio }) => ({
    descripcion: descripcion ?? '',
    cantidad: String(cantidad ?? ''),
    precio: String(precio ?? ''),
  }));
  return {
    cliente_id: cliente_id ?? null,
    titulo: titulo ?? '',
    notas: notas ?? '',
    lines: lines?.length ? lines : [NEW_LINE],
  };
}

/** The numbers of a line: 0 for an empty field, null for an invalid one. */
const numbersOf = ({ cantidad, precio }: QuoteLine) => ({
  cantidad: cantidad.trim() ? readNumber(cantidad, QUANTITY_DECIMALS) : 0,
  precio: precio.trim() ? readNumber(precio) : 0,
});

/** Whether all numbers in the lines are valid. An invalid one would be saved as 0. */
export const areReadable = (lines: QuoteLine[]): boolean =>
  lines.every((line) => Object.values(numbersOf(line)).every((number) => number !== null));

/** The lines that have a description. Only these are saved. */
export const describedLines = (lines: QuoteLine[]) =>
  lines.filter(({ descripcion }) => descripcion.trim());

const figuresOf = (line: QuoteLine) => {
  const { cantidad, precio } = numbersOf(line);
  return { cantidad: cantidad ?? 0, precio: precio ?? 0 };
};

export const totalOf = (lines: QuoteLine[]): number => quoteTotal(lines.map(figuresOf));

/** The request body for a quote form. */
export function quoteBody(form: QuoteForm) {
  const items = describedLines(form.lines).map((line) => ({
    descripcion: line.descripcion.trim(),
    ...figuresOf(line),
  }));
  return {
    cliente_id: form.cliente_id,
    titulo: form.titulo.trim() || items[0]?.descripcion || 'Cotización',
    notas: form.notas.trim() || null,
    items,
  };
}

/** Reads and writes one quote for its form. */
export const quoteRecord = (id: number) => cotizaciones.record(id, formOfQuote, quoteBody);

/** Whether a quote can be sent for approval: it needs a client and a total above 0. */
export const canBeApproved = ({ cliente_id, lines }: QuoteForm): boolean =>
  cliente_id !== null && totalOf(describedLines(lines)) > 0;
