import { getWorkstationId } from '@/core/spaces/active-workstation';
import { useAutosave } from '@/corvane/kit/ui/forms/use-autosave';
import { createLocation } from '@/corvane/records/companies/api';
import type { Company, CompanyLocation } from '@/corvane/records/companies/company';
import { updateCompany, updateLocation } from '@/corvane/records/companies/company-updates';

/** A field that nobody knows, and that nobody filled in, is left as the server has it. */
type CompanyFields = { name?: string; phone?: string; status?: string };
type SiteFields = { street: string; city: string; state: string; zipcode: string };

/** Absent is not the same as empty: a company that was opened by its name alone may have a status. */
const textIfKnown = (value: string | null | undefined) =>
  value === undefined ? undefined : (value ?? '');

/** The fields of a company and of the one of its places that is shown, each saved by itself. */
export function useCompanyForm(company: Company, site: CompanyLocation | null) {
  const workstation_id = getWorkstationId();
  const title = company.name || 'Unnamed Company';

  const companyForm = useAutosave<CompanyFields>({
    record: `company ${company.id}`,
    title,
    start: {
      name: textIfKnown(company.name),
      phone: textIfKnown(company.phone),
      status: textIfKnown(company.status),
    },
    write: ({ status, ...fields }) =>
      updateCompany(company.id, {
        ...fields,
        status: status === undefined ? undefined : status || null,
        workstation_id,
      }),
  });
  const siteForm = useAutosave<SiteFields>({
    record: `site ${site?.id} of company ${company.id}`,
    title,
    start: {
      street: site?.street ?? '',
      city: site?.city ?? '',
      state: site?.state ?? '',
      zipcode: site?.zipcode ?? '',
    },
    write: async (fields, place) => {
      const sent = { ...fields, ...place, company_id: company.id, workstation_id };
      if (site) return updateLocation(site.id, sent);
      await createLocation(company.id, sent);
    },
  });
  return { company: companyForm, site: siteForm };
}

export type CompanyForm = ReturnType<typeof useCompanyForm>;
