import { path } from '@/core/api/path';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useOpenRoute } from '@/corvane/kit/navigation/use-open-route';

import type { CompanyLocation } from './company';
import { CompanyCard } from './company-card';

type Props = {
  companyId?: number | string | null;
  /** Shows until the company's own record is there. */
  fallbackName?: string | null;
  /** Opens the company's profile when left out. */
  onPress?: () => void;
};

/** The card of a company of which another record knows little more than the id. */
export function CompanyCardLinked({ companyId, fallbackName, onPress }: Props) {
  const openRoute = useOpenRoute();
  const id = companyId ? String(companyId) : null;
  const { data, dataKey } = useQuery(
    id && 'admin/company-locations',
    { company_id: id },
    listOf<CompanyLocation>,
  );
  if (!id) return null;

  const location = dataKey === null ? undefined : data?.[0];
  const company = location?.company ?? { id: Number(id), name: fallbackName };
  const open = () => openRoute(profileRoute(id, company.name || fallbackName, company.phone));
  return <CompanyCard company={company} location={location} onPress={onPress ?? open} />;
}

type Text = string | null | undefined;
const profileRoute = (id: string, name: Text, phone: Text) =>
  path`/companies/${id}?name=${name ?? ''}&phone=${phone ?? ''}`;
