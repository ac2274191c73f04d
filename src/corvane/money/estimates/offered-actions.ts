import type { Estimate } from '@/corvane/records/estimates/estimate';

import { statusKey } from './estimate-texts';

/** Which actions are available for an estimate. Downloading its PDF always is. */
export function offeredActions(estimate: Estimate, clientEmail: string | null) {
  const status = statusKey(estimate);
  const isCancelled = status === 'cancelled';
  const isApproved = status === 'approved';
  return {
    send: !!clientEmail,
    approve: status === 'sent',
    order: isApproved,
    edit: !isApproved && !isCancelled,
    cancel: !isCancelled,
    remove: !estimate.orders?.length,
  };
}
