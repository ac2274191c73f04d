import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';

import type { Company, CompanyLocation } from './company';

/** A company of which another record knows little more than the id, with the first of its places. */
export function useLinkedCompany(id: string | null, fallbackName?: string | null) {
  const { data, error, refetch } = useQuery(
    id && 'admin/company-locations',
    { company_id: id },
    listOf<CompanyLocation>,
  );
  const location = data?.[0];
  const company: Company = location?.company ?? { id: Number(id), name: fallbackName };
  return { company, location, error, refetch };
}
