import { useFetched } from '@/corvane/kit/data/use-fetched';

import { fetchAdmin, fetchAdmins, fetchNumbersFor } from './api';

const TEAM = 'team';

export const useMembers = (search: string) =>
  useFetched([TEAM, 'members', search], () => fetchAdmins(search), 'Could not load users.');

export const useMember = (id: number) =>
  useFetched([TEAM, 'member', id], () => fetchAdmin(id), 'Could not load user.');

/** Loads the company phone numbers that a staff member has or could be assigned. */
export const useNumbersFor = (id: number | undefined) =>
  useFetched(
    [TEAM, 'numbers', id],
    () => fetchNumbersFor(id!),
    'Could not load the numbers.',
    !!id,
  );
