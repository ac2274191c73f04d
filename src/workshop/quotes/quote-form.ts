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

/** A number with a decimal point. Whatever else was typed counts as 0. */
export function readNumber(text: string): number {
  const number = Number(text);
  return Number.isFinite(number) ? number : 0;
}

/** The lines that are sent: those that say what is to be done. */
export const describedLines = (lines: QuoteLine[]) =>
  lines.filter(({ descripcion }) => descripcion.trim());

export const totalOf = (lines: QuoteLine[]): number =>
  lines.reduce((sum, line) => sum + readNumber(line.cantidad) * readNumber(line.precio), 0);

/** What is saved of a form. */
export function quoteBody(form: QuoteForm) {
  const items = describedLines(form.lines).map(({ descripcion, cantidad, precio }) => ({
    descripcion: descripcion.trim(),
    cantidad: readNumber(cantidad),
    precio: readNumber(precio),
  }));
  return {
    cliente_id: form.cliente_id,
    titulo: form.titulo.trim() || items[0]?.descripcion || 'Cotización',
    notas: form.notas.trim() || null,
    items,
  };
}

/** A client is asked to approve only what is meant for them and costs something. */
export const canBeApproved = ({ cliente_id, lines }: QuoteForm): boolean =>
  cliente_id !== null && totalOf(describedLines(lines)) > 0;
