import { path } from '@/core/api/path';
import type { Cotizacion } from '@/workshop/records/types';

import { abrirPdf, type PdfMail } from './open-pdf';

const openPdf = ({ id }: Cotizacion, mail?: PdfMail) =>
  abrirPdf(path`/taller/cotizaciones/${id}/pdf`, `Cotizacion-${id}`, mail);

export const shareQuotePdf = (quote: Cotizacion) => openPdf(quote);

/** Writes a mail with the quote in it, to its client if they have an address. */
export const mailQuotePdf = (quote: Cotizacion, destinatario?: string | null) =>
  openPdf(quote, { destinatario, titulo: `Cotización: ${quote.titulo}` });
