import rows from './country-regions.json';

/** A state, a province or whatever else a country is divided into. */
export type RegionEntry = { code: string; name: string; value: string };

/** The regions of every country, keyed by country code. Some countries have none. */
export const COUNTRY_REGIONS: Record<string, RegionEntry[]> = Object.fromEntries(
  Object.entries(rows).map(([country, list]) => [
    country,
    list ? list.split('|').map((row) => toEntry(country, row)) : [],
  ]),
);

/** Parses a row of the data file: the region's code, a space and the region's name. */
function toEntry(country: string, row: string): RegionEntry {
  const end = row.indexOf(' ');
  const [code, name] = [row.slice(0, end), row.slice(end + 1)];
  // An address contains the region's name or, in Canada, its code, as domain registrars expect.
  return { code, name, value: country === 'CA' ? code : name };
}

/** A country's regions. If there are none, its addresses need no region. */
export const regionsFor = (country: string): RegionEntry[] =>
  Object.hasOwn(COUNTRY_REGIONS, country) ? COUNTRY_REGIONS[country]! : [];
