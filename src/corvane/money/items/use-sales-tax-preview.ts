/*
 * Posts unsaved lines to the server for a sales tax preview and returns it with a loading flag and
 * an error message. The question yields both the key of the lookup and the body of the request. A
 * failed request comes back as a normal result with an empty preview, so the hook reads both
 * outcomes from one shape.
 */
import { dataOf } from '@/core/api/answers';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';
import { useLookup } from '@/corvane/kit/data/use-lookup';

import {
  EMPTY_TAX_PREVIEW,
  taxKey,
  taxRequest,
  type SalesTaxPreview,
  type TaxQuestion,
} from './sales-tax';

/** The debounce delay of the preview request, in ms. */
const REST = 400;

/** The sales tax preview for unsaved lines, refetched shortly after each change. */
export function useSalesTaxPreview(question: TaxQuestion) {
  const key = question.items.length ? taxKey(question) : '';
  const { found, searching } = useLookup(key, () => ask(taxRequest(question)), { delay: REST });
  const { preview, error } = found ?? NOTHING;
  // The last answer's error is held back while a new one is awaited, so a message about old lines
  // doesn't stand beside a running request.
  return { preview, loading: searching, error: searching ? null : error };
}

const NOTHING = { preview: EMPTY_TAX_PREVIEW, error: null as string | null };

async function ask(body: object): Promise<typeof NOTHING> {
  try {
    const { data } = await api.post('admin/sales-tax/preview', body, CHANGES_NOTHING);
    return { preview: dataOf<SalesTaxPreview>(data), error: null };
  } catch (failure) {
    const error = errorMessage(failure, 'Could not calculate sales tax.');
    return { preview: EMPTY_TAX_PREVIEW, error };
  }
}
