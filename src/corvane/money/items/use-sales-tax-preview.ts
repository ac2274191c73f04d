import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { isRecord } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { serverMessage } from '@/core/api/errors';

import {
  EMPTY_TAX_PREVIEW,
  taxKey,
  taxRequest,
  type SalesTaxPreview,
  type TaxQuestion,
} from './sales-tax';

/** How long the lines must rest before the server is asked, in milliseconds. */
const REST = 400;

const NOTHING = { preview: EMPTY_TAX_PREVIEW, loading: false, error: null as string | null };

/** The sales tax of lines that aren't a document yet, asked anew a moment after each change. */
export function useSalesTaxPreview(question: TaxQuestion) {
  const [state, setState] = useState(NOTHING);
  const key = taxKey(question);
  const isEmpty = question.items.length === 0;
  if (isEmpty && state !== NOTHING) setState(NOTHING);

  const request = useEffectEvent(() => taxRequest(question));
  const asked = useRef(0);
  useEffect(() => {
    if (isEmpty) {
      // What is still on its way no longer counts.
      asked.current += 1;
      return;
    }
    const timer = setTimeout(async () => {
      const number = ++asked.current;
      setState((now) => ({ ...now, loading: true, error: null }));
      const outcome = await ask(request());
      if (number === asked.current) setState((now) => ({ ...now, ...outcome, loading: false }));
    }, REST);
    return () => clearTimeout(timer);
  }, [key, isEmpty]);

  return state;
}

async function ask(body: object): Promise<{ preview?: SalesTaxPreview; error: string | null }> {
  try {
    const { data } = await api.post('admin/sales-tax/preview', body);
    return isRecord(data?.data) ? { preview: data.data as SalesTaxPreview, error: null } : NO_NEWS;
  } catch (failure) {
    const error = serverMessage(failure) ?? 'Could not calculate sales tax.';
    return { preview: EMPTY_TAX_PREVIEW, error };
  }
}

const NO_NEWS = { error: null };
