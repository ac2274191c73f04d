/**
 * Reduces a phone number to its last ten digits, to compare numbers that are written differently.
 */
export function normalizePhone(phone: string | null | undefined): string {
  return digitsOf(phone).slice(-10);
}

/**
 * Formats a phone number as "(602) 555-0199", after the country code if there is one. Numbers with
 * fewer than ten digits stay as they are.
 */
export function formatPhoneDisplay(phone: string | null | undefined): string {
  const digits = digitsOf(phone);
  const [, area, exchange, line] = /^(\d{3})(\d{3})(\d{4})$/.exec(digits.slice(-10)) ?? [];
  if (!area) return phone ?? '';
  const country = digits.length > 10 ? `+${digits.slice(0, -10)} ` : '';
  return `${country}(${area}) ${exchange}-${line}`;
}

/** Whether a name is just a phone number, and so has no initials. */
export const isNumberOnly = (name: string | null | undefined): boolean =>
  /^\+?[\d\s().-]{7,}$/.test(name ?? '');

/** The digits of a phone number, which some endpoints send as a number instead of a string. */
export const digitsOf = (phone: string | null | undefined) =>
  String(phone ?? '').replace(/\D/g, '');
