import { getCountries, getCountryCallingCode } from 'libphonenumber-js';

import names from './country-names.json';
import { fold } from './fold';

export type Country = {
  /** The ISO code: two capital letters. */
  code: string;
  name: string;
  /** The name in lower case and without accents, for comparisons. */
  folded: string;
  /** The calling code, without its plus sign. */
  prefix: string;
};

/**
 * The Spanish names of the countries, keyed by ISO code. The phone's JavaScript engine can't
 * provide them.
 */
export const COUNTRY_NAMES: Record<string, string> = names;

/** All countries that have a calling code, sorted by their Spanish name. */
export const COUNTRIES: readonly Country[] = getCountries()
  .map((code) => {
    const name = COUNTRY_NAMES[code] ?? code;
    return { code, name, folded: fold(name), prefix: getCountryCallingCode(code) as string };
  })
  .sort((one, other) => (one.folded < other.folded ? -1 : 1));

/** Finds a country by its ISO code or by its Spanish name, which older records contain. */
export function findCountry(text: string): Country | undefined {
  const [code, name] = [text.toUpperCase(), fold(text)];
  return COUNTRIES.find((country) => country.code === code || country.folded === name);
}

/** The fallback when the country is unknown. */
export const DEFAULT_COUNTRY = findCountry('US')!;
