import { getCountries, getCountryCallingCode } from 'libphonenumber-js';

import names from './country-names.json';
import { fold } from './fold';

export type Country = {
  /** Two capital letters. */
  code: string;
  name: string;
  /** The name as comparisons take it. */
  folded: string;
  /** The calling code, without its plus sign. */
  prefix: string;
};

/** What countries are called in Spanish. The phone's engine doesn't know. */
export const COUNTRY_NAMES: Record<string, string> = names;

/** Every country that has phone numbers, in the order of a Spanish list: that of the folded names. */
export const COUNTRIES: readonly Country[] = getCountries()
  .map((code) => {
    const name = COUNTRY_NAMES[code] ?? code;
    return { code, name, folded: fold(name), prefix: getCountryCallingCode(code) as string };
  })
  .sort((one, other) => (one.folded < other.folded ? -1 : 1));

/** The country that a text names, by its code or, as older records have it, by its name. */
export function findCountry(text: string): Country | undefined {
  const [code, name] = [text.toUpperCase(), fold(text)];
  return COUNTRIES.find((country) => country.code === code || country.folded === name);
}

/** The fallback when the country is unknown. */
export const DEFAULT_COUNTRY = findCountry('US')!;
