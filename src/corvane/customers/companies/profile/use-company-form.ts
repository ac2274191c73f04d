import { newest } from '@/core/api/change-record';
import { useAutosave } from '@/corvane/kit/ui/forms/use-autosave';
import type { Company, CompanyLocation } from '@/corvane/records/companies/company';
import { companyRecord, siteRecord } from '@/corvane/records/companies/company-record';

/** The form fields of a company and of its displayed location, each saved separately. */
export function useCompanyForm(company: Company, site: CompanyLocation | null) {
  const { id } = company;
  const title = company.name || 'Unnamed Company';
  const record = companyRecord(id, company.name);

  const companyForm = useAutosave({ record: `company ${id}`, title, start: company, ...record });
  const siteForm = useAutosave<Partial<CompanyLocation>>({
    record: `site ${site?.id} of company ${id}`,
    title,
    start: site ?? {},
    ...siteRecord(id, site?.id),
  });
  return {
    company: companyForm,
    site: siteForm,
    /**
     * The name and phone to call: the unsaved edits if there are any, otherwise freshly fetched.
     */
    readReach: async () => {
      const { fields, unsaved } = companyForm;
      const now = unsaved ? fields : await newest(record.read, fields);
      const { name, phone } = { ...fields, ...now };
      return { name, phone };
    },
  };
}

export type CompanyForm = ReturnType<typeof useCompanyForm>;
