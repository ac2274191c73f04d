import { errorMessage } from '@/core/api/errors';
import { useFetched } from '@/corvane/kit/data/use-fetched';

import type { Company } from './company';
import { readCompany } from './company-record';

/**
 * Loads a company with its locations. `name` is its last known name, by which a company without
 * locations is found.
 */
export const useCompany = (id: number, name?: string | null) =>
  useFetched(
    ['company', id],
    () => readCompany(id, name),
    (failure) => errorMessage(failure, 'Failed to load'),
    !!id,
  );

/** Loads a company by id, with its first location. While loading, its name is `fallbackName`. */
export function useLinkedCompany(id: string | null, fallbackName?: string | null) {
  const { data, error, refetch } = useCompany(Number(id), fallbackName);
  const company: Company = data?.company ?? { id: Number(id), name: fallbackName };
  return { company, location: data?.sites[0], error, refetch };
}
