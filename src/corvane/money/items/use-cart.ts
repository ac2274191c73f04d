import { useId, useState } from 'react';

import { errorMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useFetched } from '@/corvane/kit/data/use-fetched';

import { openCart } from './cart';
import type { EstimateItem } from './item';

/** The cart lines of the estimate or invoice being edited, with their loading state and operations. */
export function useCart(estimateId?: number) {
  const [cart] = useState(() => openCart(estimateId));
  const { data, waiting, error, refetch } = useFetched(['cart', useId()], cart.read, whyNot);
  const { busy, run } = useOneAtATime();
  return {
    ...cart,
    lines: data?.lines ?? [],
    /** The lines as they were when the screen opened. */
    begun: data?.begun ?? [],
    waiting,
    error,
    refetch,
    /** True until the lines have loaded, and while one is being deleted. Saving must wait for both. */
    unsettled: !data || busy,
    remove: (line: EstimateItem) =>
      run(() =>
        cart
          .remove(line)
          .catch((failure) =>
            showAlert('Could not delete', errorMessage(failure, 'Failed to delete the item.')),
          ),
      ),
  };
}

const whyNot = (failure: unknown) => errorMessage(failure, 'Could not load items');
