import { useEffect, useEffectEvent, useState } from 'react';

import { useHandedId } from './use-handed-id';

/** Runs `begin` once when another screen asks for something new for a client. */
export function useHandedClient(begin: (clientId: number) => void): void {
  const { id, done } = useHandedId('nuevoClienteId');
  const [served, setServed] = useState<number | null>(null);
  if (id !== served) {
    setServed(id);
    if (id) begin(id);
  }
  const forget = useEffectEvent(done);
  useEffect(() => {
    if (served) forget();
  }, [served]);
}
