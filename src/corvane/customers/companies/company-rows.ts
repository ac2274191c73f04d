import type { Company, CompanyLocation } from '@/corvane/records/companies/company';

/** A list row: a company at one of its locations, or a company without any. */
export type CompanyRow = { rowKey: string; company: Company; location: CompanyLocation | null };

export const rowsOfCompanies = (companies: Company[]): CompanyRow[] =>
  companies.flatMap((company): CompanyRow[] => {
    const of = company.id ?? company.name;
    const { locations } = company;
    if (!Array.isArray(locations) || !locations.length) {
      return [{ rowKey: `${of}-0`, company, location: null }];
    }
    return locations.map((location, i) => ({
      rowKey: `${of}-${location.id ?? i}`,
      company,
      location,
    }));
  });
