import { useRouter } from '@/corvane/kit/navigation/router';

import { CompanyCard } from './company-card';
import { useLinkedCompany } from './use-linked-company';

type Props = {
  companyId?: number | string | null;
  /** The name to show until the company's record has loaded. */
  fallbackName?: string | null;
  /** By default, a tap opens the company's profile. */
  onPress?: () => void;
};

/** Loads a company by id and shows its card. */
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
