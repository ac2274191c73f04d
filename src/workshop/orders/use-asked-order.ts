/*
 * Holds the asked order's id in state, and that id drives the rest. Setting it starts an effect
 * that fetches the order. Success clears the id and hands the order to `show`, while failure
 * clears it and opens an alert, from which a retry may set the same id again.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { mayBeDone, spanishMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOpenedByRoute } from '@/core/navigation/use-opened-by-route';
import { trabajos } from '@/workshop/records/resources';
import type { Trabajo } from '@/workshop/records/types';

/**
 * Loads the order that the route asks for, as from a notification. Returns whether it is still
 * loading.
 */
export function useAskedOrder(show: (order: Trabajo) => void): boolean {
  // Null while nothing is asked for. Both outcomes reset it, so it also serves as the loading
  // flag.
  const [id, setId] = useState<number | null>(null);
  useOpenedByRoute('ordenId', setId);

  const finish = useEffectEvent((order: Trabajo) => {
    setId(null);
    show(order);
  });
  // The id is cleared first, so that "Reintentar" changes the state from null back to the id,
  // which reruns the effect. The button's closure still holds the old number, since `setId(null)`
  // doesn't alter the `id` of this render.
  const fail = useEffectEvent((failure: unknown) => {
    setId(null);
    const obstacle = mayBeDone(failure) && spanishMessage(failure, 'Intenta de nuevo.');
    if (!obstacle) return showAlert('Orden no disponible', 'La orden ya no está disponible.');
    showAlert('No se pudo abrir', `Orden #${id}\n\n${obstacle}`, [
      { text: 'Ahora no', style: 'cancel' },
      { text: 'Reintentar', onPress: () => setId(id) },
    ]);
  });
  useEffect(() => {
    if (id === null) return;
    // Drops an answer that arrives after the id has changed or the component has gone.
    let wanted = true;
    trabajos.ver(id).then(
      (order) => wanted && finish(order),
      (failure) => wanted && fail(failure),
    );
    return () => {
      wanted = false;
    };
  }, [id]);

  return id !== null;
}
