import { useRouter } from '@/corvane/kit/navigation/router';

import { CompanyCard } from './company-card';
import { useLinkedCompany } from './use-linked-company';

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
  const { company, location } = useLinkedCompany(id, fallbackName);
  if (!id) return null;

  const open = () =>
    router.push({
      pathname: '/companies/[id]',
      params: { id, name: company.name || fallbackName || '', phone: company.phone ?? '' },
    });
  return <CompanyCard company={company} location={location} onPress={onPress ?? open} />;
}
