import { useSyncExternalStore } from 'react';

import { SANITISED_ROOT } from '@/core/api/roots';
import { secureStore } from '@/core/device/secure-store';

const KEY = `workstation_id_${SANITISED_ROOT}`;

let active: number | null = null;
/** The space of what is just being begun, where that isn't the active one. */
let meant: { space: number | null } | undefined;
const listeners = new Set<() => void>();

/** The space the user works in. Empty at each start, until a screen makes its own space active. */
export const getWorkstationId = (): number | null => (meant ? meant.space : active);

/** Begins something in the space it was meant for, whichever is active by now. What it waits for is not in it. */
export function inSpace<Result>(space: number | null, begin: () => Result): Result {
  const before = meant;
  meant = { space };
  try {
    return begin();
  } finally {
    meant = before;
  }
}

/** For what comes after a wait: it is begun in the space of this moment, whichever is active by then. */
export function inThisSpace<Given extends unknown[], Result>(
  begin: (...given: Given) => Result,
): (...given: Given) => Result {
  const space = getWorkstationId();
  return (...given) => inSpace(space, () => begin(...given));
}

export async function setWorkstationId(id: number | null): Promise<void> {
  active = id;
  listeners.forEach((listener) => listener());
  if (id === null) await secureStore.delete(KEY);
  else await secureStore.set(KEY, String(id));
}

export function useActiveWorkstation(): number | null {
  const current = () => active;
  return useSyncExternalStore(subscribe, current, current);
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
