/*
 * Fetches the list of roles or a single role, whose id is part of the key so that different roles
 * don't share an entry.
 */
import { useFetched } from '@/corvane/kit/data/use-fetched';

import { fetchRole, fetchRoles } from './api';

export const useRoles = () => useFetched(['roles'], fetchRoles, 'Could not load roles.');

export const useRole = (id: number) =>
  useFetched(['role', id], () => fetchRole(id), 'Could not load role.');
