import { useQueryClient } from '@tanstack/react-query';

import { useFetched } from '@/corvane/kit/data/use-fetched';
import { useCompanyNumbers } from '@/corvane/live/phone/company-numbers-provider';

import { fetchAdmin, fetchAdmins, fetchNumbersFor } from './api';

const TEAM = 'team';

export const useMembers = (search: string) =>
  useFetched([TEAM, 'members', search], () => fetchAdmins(search), 'Could not load users.');

export const useMember = (id: number) =>
  useFetched([TEAM, 'member', id], () => fetchAdmin(id), 'Could not load user.');

export const useNumbersFor = (id: number) =>
  useFetched([TEAM, 'numbers', id], () => fetchNumbersFor(id), 'Could not load the numbers.');

/** Reads again what any screen shows of the team, once somebody in it was changed. */
export function useRereadTeam(): () => void {
  const client = useQueryClient();
  const numbers = useCompanyNumbers();
  return () => {
    void client.invalidateQueries({ queryKey: [TEAM] });
    // Calls go out from the number of who makes them.
    numbers?.refetch(true);
  };
}
