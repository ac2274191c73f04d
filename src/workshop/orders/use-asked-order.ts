import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { useOpenedByRoute } from '@/core/navigation/use-opened-by-route';
import { orderQuery, refreshWorkshop } from '@/workshop/records/queries';
import type { Trabajo } from '@/workshop/records/types';

/** Finds the order that another screen asked for, such as a notice. Tells whether it still looks. */
export function useAskedOrder(show: (order: Trabajo) => void): boolean {
  const cache = useQueryClient();
  const [id, setId] = useState<number | null>(null);
  useOpenedByRoute('ordenId', setId);

  const finish = useEffectEvent((order?: Trabajo) => {
    setId(null);
    if (order) show(order);
    else showAlert('Orden no disponible', 'La orden ya no está disponible.');
  });
  useEffect(() => {
    if (id === null) return;
    let wanted = true;
    // What a notice tells of happened elsewhere, such as with the client: the lists are older.
    void refreshWorkshop(cache);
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
