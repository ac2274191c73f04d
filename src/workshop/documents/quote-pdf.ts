import { newest } from '@/core/api/change-record';
import { path } from '@/core/api/path';
import { queryClient } from '@/core/query/query-client';
import { clientQuery } from '@/workshop/records/queries';
import { clientes } from '@/workshop/records/resources';
import type { Cotizacion } from '@/workshop/records/types';

import { abrirPdf, type PdfMail } from './open-pdf';

/** The fields of a quote that are needed to send it. */
export type SentQuote = Pick<Cotizacion, 'id' | 'titulo' | 'cliente_id'>;

const openPdf = ({ id }: SentQuote, mail?: PdfMail) =>
  abrirPdf(path`/taller/cotizaciones/${id}/pdf`, `Cotizacion-${id}`, mail);

export const shareQuotePdf = (quote: SentQuote) => openPdf(quote);

/**
 * Opens the mail composer with the quote's PDF, addressed to the client. Refetches the client
 * first, since the e-mail address may have changed.
 */
export async function mailQuotePdf(quote: SentQuote): Promise<void> {
  const { titulo, cliente_id } = quote;
  const known = queryClient.getQueryData(clientQuery(cliente_id ?? 0).queryKey);
  const client = cliente_id === null ? null : await newest(() => clientes.ver(cliente_id), known);
  await openPdf(quote, { destinatario: client?.email, titulo: `Cotización: ${titulo}` });
}
