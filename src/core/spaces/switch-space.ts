import type { Query, QueryClient } from '@tanstack/react-query';

import { getPref, setPref } from '@/core/api/storage';

import { setWorkstationId } from './active-workstation';

/** Matches the queries that belong to a space: all except the list of spaces. */
const ofTheSpace = { predicate: ({ queryKey }: Query) => queryKey[0] !== 'workstations' };

const keyOf = (userId: number | undefined) => `velmora-workstation-${userId}`;

/** The space that the user last chose on this phone. */
export const lastSpace = async (userId: number | undefined): Promise<number> =>
  Number(await getPref(keyOf(userId)));

type Switch = {
  space: number;
  userId: number | undefined;
  /** The query cache of the part of the app in which the user switches. */
  cache: QueryClient;
  closeMenu: () => void;
  open: (space: number) => void;
};

/** Switches the user to another space. If a step fails, the earlier steps are not rolled back. */
export async function switchSpace({ space, userId, cache, closeMenu, open }: Switch) {
  await setPref(keyOf(userId), String(space));
  // Cancel the old space's requests, so that their responses can't arrive after the switch.
  await cache.cancelQueries(ofTheSpace);
  await setWorkstationId(space);
  // Not awaited: the screens show their own loading state while they refetch.
  void cache.resetQueries(ofTheSpace);
  closeMenu();
  open(space);
}
