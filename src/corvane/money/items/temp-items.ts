import { isRecord, recordsOf } from '@/core/api/answers';
import { deleteRecord } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { serverMessage } from '@/core/api/errors';
import { path } from '@/core/api/path';

import type { EstimateItem } from './item';

/*
 * The lines of a document that is being put together lie in a cart on the server, one for each person
 * and space. The app never empties it.
 */

/** The lines of the cart, in either envelope. */
export function extractTempItems(body: unknown): EstimateItem[] {
  const data = isRecord(body) ? body.data : body;
  return recordsOf(isRecord(data) ? data.items : data);
}

type Reading = { items: EstimateItem[] } | { error: string };

export async function readTempItems(): Promise<Reading> {
  try {
    const { data } = await api.get('admin/get-temp-order-items');
    return { items: extractTempItems(data) };
  } catch (failure) {
    return { error: serverMessage(failure) ?? 'Could not load items' };
  }
}

export async function removeTempItem(id: EstimateItem['id']): Promise<void> {
  await deleteRecord(path`admin/delete-temp-order-item/${id}`);
}

/** Puts the lines of a saved estimate into the cart. */
export async function loadEstimateItems(estimateId: number | string): Promise<void> {
  await api.post(path`admin/estimates/${estimateId}/load-to-temp`, {});
}
