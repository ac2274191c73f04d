import type { Query, QueryClient } from '@tanstack/react-query';

import { getPref, setPref } from '@/core/api/storage';

import { setWorkstationId } from './active-workstation';

/** Everything but the list of spaces itself belongs to the space that is left. */
const ofTheSpace = { predicate: ({ queryKey }: Query) => queryKey[0] !== 'workstations' };

const keyOf = (userId: number | undefined) => `velmora-workstation-${userId}`;

/** The space that the person chose last on this phone. */
export const lastSpace = async (userId: number | undefined): Promise<number> =>
  Number(await getPref(keyOf(userId)));

type Switch = {
  space: number;
  userId: number | undefined;
  /** The query cache of the area in which the change is asked for. */
  cache: QueryClient;
  closeMenu: () => void;
  open: (space: number) => void;
};

/** Takes the person to another of their spaces. Nothing that fails here undoes what is already done. */
export async function switchSpace({ space, userId, cache, closeMenu, open }: Switch) {
  await setPref(keyOf(userId), String(space));
  // No answer to the old space may arrive after the change, and no old data outlast it.
  await cache.cancelQueries(ofTheSpace);
  await setWorkstationId(space);
  // What is on screen loads again by itself; nobody has to wait for it here.
  void cache.resetQueries(ofTheSpace);
  closeMenu();
  open(space);
}
