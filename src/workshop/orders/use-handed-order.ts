/*
 * Takes an id from `useHandedId`, fetches its order through the query client and reports the
 * outcome once. A found order goes to `show`, and a failure or an empty result ends in the same
 * alert. `done` is called after either.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { useHandedId } from '@/workshop/navigation/use-handed-id';
import { orderQuery } from '@/workshop/records/queries';
import type { Trabajo } from '@/workshop/records/types';

/** Finds the order that another screen asked for, such as a notice. Tells whether it still looks. */
export function useHandedOrder(show: (order: Trabajo) => void): boolean {
  const cache = useQueryClient();
  const { id, done } = useHandedId('ordenId');

  // A call without an order means that the request failed, so one function covers both endings.
  const finish = useEffectEvent((order?: Trabajo) => {
    if (order) show(order);
    else showAlert('Orden no disponible', 'La orden ya no está disponible.');
    done();
  });
  useEffect(() => {
    if (id === null) return;
    // Turned off by the cleanup, so a late answer for an earlier id neither shows an order nor
    // calls `done`.
    let wanted = true;
    // With `staleTime: 0` a cached order counts as stale, so the order is requested again instead
    // of being taken from the cache as it was.
    cache.fetchQuery({ ...orderQuery(id), staleTime: 0 }).then(
      (order) => wanted && finish(order),
      () => wanted && finish(),
    );
    return () => {
      wanted = false;
    };
  }, [id, cache]);

  return id !== null;
}
