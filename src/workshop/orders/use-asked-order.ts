import { useEffect, useEffectEvent, useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { useOpenedByRoute } from '@/core/navigation/use-opened-by-route';
import { trabajos } from '@/workshop/records/resources';
import type { Trabajo } from '@/workshop/records/types';

/** Finds the order that another screen asked for, such as a notice. Tells whether it still looks. */
export function useAskedOrder(show: (order: Trabajo) => void): boolean {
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
    trabajos.ver(id).then(
      (order) => wanted && finish(order),
      () => wanted && finish(),
    );
    return () => {
      wanted = false;
    };
  }, [id]);

  return id !== null;
}
