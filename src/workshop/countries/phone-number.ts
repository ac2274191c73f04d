import parseInternational from 'libphonenumber-js';

/**
 * The stored format of a phone number: "+", the calling code, a dot and the digits of the local
 * number.
 */
const STORED = /^\+(\d+)\.(\d*)$/;

type Phone = { prefix: string; number: string };

/**
 * Splits a phone number into calling code and local number. A number in another format than the
 * stored one is parsed if it starts with "+"; otherwise its digits are taken as a local number with
 * the given `prefix`.
 */
export function splitPhone(value: string, prefix: string): Phone {
  const stored = STORED.exec(value);
  if (stored) return { prefix: stored[1]!, number: stored[2]! };
  if (!value.startsWith('+')) return { prefix, number: digitsOf(value) };
  const phone = parseInternational(value);
  return phone
    ? { prefix: phone.countryCallingCode, number: phone.nationalNumber }
    : // The user is still typing the calling code.
      { prefix, number: value };
}

/** The value to store for the typed text, and the country if the text has a calling code. */
export function typedPhone(text: string, prefix: string): { value: string; country?: string } {
  const typed = text.trim();
  if (!typed.startsWith('+')) return { value: joinPhone(prefix, digitsOf(typed)) };
  const phone = parseInternational(typed);
  if (!phone) return { value: typed };
  return {
    value: joinPhone(phone.countryCallingCode, phone.nationalNumber),
    country: phone.country,
  };
}

export const joinPhone = (prefix: string, number: string) => `+${prefix}.${number}`;

/** The phone number to send to the server: empty if it is only a calling code. */
export const phoneToSend = (value: string): string => (/^\+\d*\.?$/.test(value) ? '' : value);

const digitsOf = (text: string) => text.replace(/\D/g, '');
