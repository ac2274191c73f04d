/*
 * Checks a workstation's required fields and builds the body that saves it.
 */
import type { WorkstationRecord } from './workstation-record';

/**
 * Feeds both the body's type and its content, so a field added here is sent too.
 */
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

/** The request body that saves a workstation. */
export type WorkstationBody = Record<'company_name' | 'company_email' | 'status', string> &
  Record<(typeof OPTIONAL)[number], string | null>;

/**
 * Reports one problem at a time, the name first. Spaces alone count as missing.
 */
export function missingIn({ company_name, company_email }: WorkstationRecord): string | null {
  if (!company_name?.trim()) return 'Company name is required.';
  return company_email?.trim() ? null : 'Company email is required.';
}

/**
 * Null and empty become "1", and the number 2 becomes "2".
 */
export const statusOf = ({ status }: WorkstationRecord): string => String(status ?? '') || '1';

export function bodyOf(place: WorkstationRecord): WorkstationBody {
  const optional = OPTIONAL.map((name) => [name, place[name] || null]);
  return {
    ...(Object.fromEntries(optional) as Record<(typeof OPTIONAL)[number], string | null>),
    company_name: place.company_name?.trim() ?? '',
    company_email: place.company_email?.trim() ?? '',
    status: statusOf(place),
  };
}
