import type { WorkstationRecord } from './workstation-record';

const OPTIONAL = [
  'company_phone',
  'address_one',
  'address_two',
  'city',
  'state',
  'zip_code',
  'website',
  'timezone',
] as const;

type Required = 'company_name' | 'company_email' | 'status';
type Optional = (typeof OPTIONAL)[number];

/** The fields of the form, as they are typed. */
type WorkstationValues = Record<Required | Optional, string>;

/** All that a save sends. */
export type WorkstationBody = Record<Required, string> & Record<Optional, string | null>;

export function valuesOf(record: WorkstationRecord): WorkstationValues {
  const optional = OPTIONAL.map((name) => [name, String(record[name] ?? '')]);
  return {
    ...(Object.fromEntries(optional) as Record<Optional, string>),
    company_name: record.company_name ?? record.name ?? '',
    company_email: record.company_email ?? '',
    status: String(record.status ?? '') || '1',
  };
}

export function missingIn({ company_name, company_email }: WorkstationValues): string | null {
  if (!company_name.trim()) return 'Company name is required.';
  return company_email.trim() ? null : 'Company email is required.';
}

export function bodyOf(values: WorkstationValues): WorkstationBody {
  const optional = OPTIONAL.map((name) => [name, values[name] || null]);
  return {
    ...(Object.fromEntries(optional) as Record<Optional, string | null>),
    company_name: values.company_name.trim(),
    company_email: values.company_email.trim(),
    status: values.status,
  };
}
