import type { CompanyNumber } from './api';
import type { useCompanyNumbers } from './company-numbers-provider';

type Id = number | string | null;

/** The company number that a call goes out from, or why there is none. */
export type CallFromResult =
  | { ok: true; from: string }
  | {
      ok: false;
      title: string;
      message: string;
      /** Whether a retry may help, because the numbers are still loading or failed to load. */
      retryable: boolean;
    };

export const UNAVAILABLE = [
  'Calling unavailable',
  'In-app calling needs the full app build (a development shell has none).',
] as const;

export const NO_COMPANY_NUMBER = [
  'No company number',
  'No company phone number is set up to call from.',
] as const;

/**
 * Formats a phone number for dialling: only its digits, after a plus if it has one. Empty if it has
 * no digits.
 */
export function dialable(phone: string | null | undefined): string {
  const text = (phone ?? '').replace(/^whatsapp:/i, '').trim();
  const digits = text.replace(/\D/g, '');
  return digits && (text.startsWith('+') ? `+${digits}` : digits);
}

export function resolveCallFrom(
  company: ReturnType<typeof useCompanyNumbers>,
  personId: Id,
): CallFromResult {
  if (!company || company.loading) {
    return {
      ok: false,
      title: 'Just a moment',
      message: 'Still loading your company phone numbers. Try again in a second.',
      retryable: true,
    };
  }
  if (company.error) {
    return {
      ok: false,
      title: "Couldn't load company numbers",
      message: `We couldn't load your company phone numbers, so there's no number to call from yet. Check your connection and try again.\n\n${company.error}`,
      retryable: true,
    };
  }
  const from = selectPreferredFromNumber(company.numbers, personId);
  const [title, message] = NO_COMPANY_NUMBER;
  return from ? { ok: true, from } : { ok: false, title, message, retryable: false };
}

/** The company number to call from: the user's own, else the first shared one. */
export function selectPreferredFromNumber(
  numbers: CompanyNumber[] | null | undefined,
  personId: Id,
): string {
  const usable = (numbers ?? []).filter(({ phone_number }) => phone_number);
  const own =
    personId !== null &&
    usable.find(({ assigned_person_id }) => String(assigned_person_id ?? '') === String(personId));
  const shared = usable.find(({ assigned_person_id }) => assigned_person_id == null);
  return (own || shared)?.phone_number ?? '';
}
