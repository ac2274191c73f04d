/*
 * Wraps the workstation requests in cached queries that share one key prefix.
 */
import { useQueryClient } from '@tanstack/react-query';

import { useFetched } from '@/corvane/kit/data/use-fetched';

import { fetchWorkstation, fetchWorkstations } from './api';

const PLACES = 'workstations';

export const useWorkstations = () =>
  useFetched([PLACES], fetchWorkstations, 'Could not load workstations.');

export const useWorkstation = (id: number) =>
  useFetched([PLACES, id], () => fetchWorkstation(id), 'Could not load workstation.');

/** Reads again what any screen shows of them, once one was changed. */
export function useRereadWorkstations(): () => void {
  const client = useQueryClient();
  // Keys match by prefix, so this marks the list and each `[PLACES, id]` entry as stale. The
  // caller doesn't wait for the refetch.
  return () => void client.invalidateQueries({ queryKey: [PLACES] });
}
