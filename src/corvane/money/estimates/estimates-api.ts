import { recordIn, recordOrNull, recordsOf, textOf } from '@/core/api/answers';
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { isUnanswered } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { ifStillSo } from '@/corvane/kit/data/still-so';
import type { Estimate, EstimatePdfVersion } from '@/corvane/records/estimates/estimate';

import { statusKey } from './estimate-texts';

export const estimatePath = (id: number | string): string => path`admin/estimates/${id}`;

/** The estimate in a response, under `estimate` or as the record itself. Null if there is none. */
export const estimateIn = (body: unknown) => recordOrNull<Estimate>(recordIn(body), 'estimate');

/** The earlier versions of an estimate's PDF, newest first. */
export function earlierVersions(body: unknown): EstimatePdfVersion[] {
  return recordsOf<EstimatePdfVersion>(recordIn(body).versions).toReversed().slice(1);
}

const addressIn = (body: unknown): string | null => textOf(recordIn(body).url) || null;

/** The URL of an estimate's PDF, or null if it is unavailable. Has the server generate a missing PDF. */
export async function getEstimatePdfUrl(id: number | string): Promise<string | null> {
  const stored = await api.get(`${estimatePath(id)}/pdf-url`).catch(() => null);
  const url = addressIn(stored?.data);
  if (url) return url;
  const made = await api
    .post(`${estimatePath(id)}/generate-pdf`, {}, CHANGES_NOTHING)
    .catch(() => null);
  return addressIn(made?.data);
}

/** The actions on an estimate. "probate" creates an order from it. */
export type Step = 'send' | 'approve' | 'probate' | 'cancel';

/** Whether the refetched estimate shows that an action was carried out, although its request failed. */
const TRACES: Record<Step, (now: Estimate, before: Estimate, failure: unknown) => boolean> = {
  // A new `sent_at` proves the mail only after a lost response. After an error response, the server may
  // have set it although the mail failed.
  send: (now, before, failure) => isUnanswered(failure) && now.sent_at !== before.sent_at,
  approve: (now) => statusKey(now) === 'approved',
  probate: (now, before) => (now.orders?.length ?? 0) > (before.orders?.length ?? 0),
  cancel: (now) => statusKey(now) === 'cancelled',
};

/** If one of these values has changed since the user saw the estimate, the action is refused. */
const facts = (estimate: Estimate) => [
  statusKey(estimate),
  estimate.orders?.length ?? 0,
  estimate.client?.user?.email,
];

/**
 * Carries out an action on an estimate, unless the estimate has changed since the user saw it
 * (`shown`). `body` has extra fields for the request, such as a mail's recipients.
 */
export function takeStep(shown: Estimate, step: Step, body: object = {}): Promise<void> {
  const name = estimatePath(shown.id);
  const read = async () => estimateIn((await api.get(name)).data);
  return ifStillSo({ name, read }, shown, facts, (before) =>
    carryOut(
      name,
      () => api.post(`${name}/${step}`, body),
      (answer, failure) => {
        const now = estimateIn(answer);
        return !!now && TRACES[step](now, before, failure);
      },
    ),
  );
}

export const deleteEstimate = (id: number): Promise<void> => deleteRecord(estimatePath(id));
