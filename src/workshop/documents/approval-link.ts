import { dataOf, OddAnswer } from '@/core/api/answers';
import { sendAgain } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { newsRead } from '@/core/api/news';
import { path } from '@/core/api/path';
import { shareText } from '@/core/device/share';

/**
 * Makes the link at which a client sees and accepts a quote, and shares it under a title. Once the
 * quote is accepted, the same link shows the advance invoice.
 */
export async function shareApprovalLink(quoteId: number, title: string) {
  const address = path`/taller/cotizaciones/${quoteId}/enlace`;
  const { data } = await sendAgain(() => api.post(address));
  const { url } = dataOf<{ url?: unknown }>(data);
  if (typeof url !== 'string' || !url) throw new OddAnswer();
  await newsRead();
  await shareText(`${title}\n${url}`);
}
