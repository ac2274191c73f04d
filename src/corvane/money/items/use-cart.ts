import { useId, useState } from 'react';

import { errorMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useFetched } from '@/corvane/kit/data/use-fetched';

import { openCart } from './cart';
import type { EstimateItem } from './item';

/** The lines of a document that is being put together, and what can be done with them. */
export function useCart(estimateId?: number) {
  const [cart] = useState(() => openCart(estimateId));
  const { data, waiting, error, refetch } = useFetched(['cart', useId()], cart.read, whyNot);
  const { busy, run } = useOneAtATime();
  return {
    ...cart,
    lines: data?.lines ?? [],
    /** Those that it had when it was opened. */
    begun: data?.begun ?? [],
    waiting,
    error,
    refetch,
    /** Nothing can be saved without its lines, nor with one that is just being taken out. */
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
