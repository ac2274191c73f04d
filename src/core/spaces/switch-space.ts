import type { Query, QueryClient } from '@tanstack/react-query';

import { setPref } from '@/core/api/storage';

import { setWorkstationId } from './active-workstation';

/** Everything but the list of spaces itself belongs to the space that is left. */
const delEspacio = { predicate: ({ queryKey }: Query) => queryKey[0] !== 'workstations' };

type Cambio = {
  espacio: number;
  userId: number | undefined;
  /** The query cache of the area in which the change is asked for. */
  cache: QueryClient;
  cerrarMenu: () => void;
  abrir: (espacio: number) => void;
};

/** Takes the person to another of their spaces. Nothing that fails here undoes what is already done. */
export async function cambiarEspacio({ espacio, userId, cache, cerrarMenu, abrir }: Cambio) {
  await setPref(`velmora-workstation-${userId}`, String(espacio));
  // No answer to the old space may arrive after the change, and no old data outlast it.
  await cache.cancelQueries(delEspacio);
  await setWorkstationId(espacio);
  // What is on screen loads again by itself; nobody has to wait for it here.
  void cache.resetQueries(delEspacio);
  cerrarMenu();
  abrir(espacio);
}
