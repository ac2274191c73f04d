/** The form in which two spellings of one number are equal: the last ten digits. */
export function normalizePhone(phone: string | null | undefined): string {
  return digitsOf(phone).slice(-10);
}

/** "(602) 555-0199", with the country code in front when there is one; anything unusual as it was given. */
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

/** Some servers send numbers as numbers. */
export const digitsOf = (phone: string | null | undefined) =>
  String(phone ?? '').replace(/\D/g, '');
