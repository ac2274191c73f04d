import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';

import type { CompanyLocation } from './company';
import { CompanyCard } from './company-card';
import { useCompanyUpdates } from './company-updates';

type Props = {
  companyId?: number | string | null;
  /** Shows until the company's own record is there. */
  fallbackName?: string | null;
  /** Opens the company's profile when left out. */
  onPress?: () => void;
};

/** The card of a company of which another record knows little more than the id. */
export function CompanyCardLinked({ companyId, fallbackName, onPress }: Props) {
  const router = useRouter();
  const id = companyId ? String(companyId) : null;
  const { data, dataKey, refetch } = useQuery(
    id && 'admin/company-locations',
    { company_id: id },
    listOf<CompanyLocation>,
  );
  useCompanyUpdates(() => refetch(true));
  if (!id) return null;

  const location = dataKey === null ? undefined : data?.[0];
  const company = location?.company ?? { id: Number(id), name: fallbackName };
  const open = () =>
    router.push({
      pathname: '/companies/[id]',
      params: { id, name: company.name || fallbackName || '', phone: company.phone ?? '' },
    });
  return <CompanyCard company={company} location={location} onPress={onPress ?? open} />;
}
