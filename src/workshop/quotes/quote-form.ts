import { readNumber } from '@/core/format/read-number';
import { quoteTotal } from '@/workshop/records/quote-total';
import { cotizaciones } from '@/workshop/records/resources';
import type { Cotizacion, PartidaDeCotizacion } from '@/workshop/records/types';

/** A line of work as it is typed. */
export type QuoteLine = Record<keyof PartidaDeCotizacion, string>;

/** A quote as the editor holds it. Nobody types its title, but an older one is kept. */
export type QuoteForm = {
  cliente_id: number | null;
  titulo: string;
  notas: string;
  lines: QuoteLine[];
};

/** Fabric is measured finer than money. */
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

/** Whether all numbers of the lines can be read: any other would be saved as 0. */
export const areReadable = (lines: QuoteLine[]): boolean =>
  lines.every((line) => Object.values(numbersOf(line)).every((number) => number !== null));

/** The lines that are sent: those that say what is to be done. */
export const describedLines = (lines: QuoteLine[]) =>
  lines.filter(({ descripcion }) => descripcion.trim());

const figuresOf = (line: QuoteLine) => {
  const { cantidad, precio } = numbersOf(line);
  return { cantidad: cantidad ?? 0, precio: precio ?? 0 };
};

export const totalOf = (lines: QuoteLine[]): number => quoteTotal(lines.map(figuresOf));

/** What is saved of a form. */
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

/** A client is asked to approve only what is meant for them and costs something. */
export const canBeApproved = ({ cliente_id, lines }: QuoteForm): boolean =>
  cliente_id !== null && totalOf(describedLines(lines)) > 0;
