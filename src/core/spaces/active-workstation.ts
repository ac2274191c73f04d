import { useSyncExternalStore } from 'react';

import { SANITISED_ROOT } from '@/core/api/roots';
import { secureStore } from '@/core/device/secure-store';

const KEY = `workstation_id_${SANITISED_ROOT}`;

let active: number | null = null;
/** Overrides the active space while `inSpace` runs its callback. */
let meant: { space: number | null } | undefined;
const listeners = new Set<() => void>();

/**
 * The id of the space that requests go to. Null at app start, until a screen activates its space.
 */
export const getWorkstationId = (): number | null => (meant ? meant.space : active);

/**
 * Runs `begin` as if `space` were active. Covers only its synchronous part, up to the first
 * `await`.
 */
export function inSpace<Result>(space: number | null, begin: () => Result): Result {
  const before = meant;
  meant = { space };
  try {
    return begin();
  } finally {
    meant = before;
  }
}

/**
 * Binds a function to the space that is active now. Use it for a request sent after an `await`,
 * since the user may switch spaces meanwhile.
 */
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
