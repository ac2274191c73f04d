import { useSyncExternalStore } from 'react';

import { SANITISED_ROOT } from '@/core/api/roots';
import { secureStore } from '@/core/device/secure-store';

const KEY = `workstation_id_${SANITISED_ROOT}`;

let active: number | null = null;
const listeners = new Set<() => void>();

/** The space the user works in. Empty at each start, until a screen makes its own space active. */
export const getWorkstationId = (): number | null => active;

/** Names the space in what has to wait before it is sent: it goes where it was meant for. */
export const thisSpace = () => ({ workstation_id: active ?? undefined });

export async function setWorkstationId(id: number | null): Promise<void> {
  active = id;
  listeners.forEach((listener) => listener());
  if (id === null) await secureStore.delete(KEY);
  else await secureStore.set(KEY, String(id));
}

export function useActiveWorkstation(): number | null {
  return useSyncExternalStore(subscribe, getWorkstationId, getWorkstationId);
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
