import { iso31661, iso31662 } from 'iso-3166';
import { getCountries } from 'libphonenumber-js';
import { writeFileSync } from 'node:fs';

/**
 * Generates the app's country data: npx tsx scripts/country-data.ts
 *
 * The country names come from Node, because the phone's JavaScript engine has none. The regions are
 * only those of the first level, as one string per country.
 */

const folder = 'src/workshop/countries';
const save = (name: string, data: object) =>
  writeFileSync(`${folder}/${name}.json`, `${JSON.stringify(data, null, 2)}\n`);

const spanish = new Intl.DisplayNames('es', { type: 'region' });
save(
  'country-names',
  Object.fromEntries(getCountries().map((country) => [country, spanish.of(country)])),
);

/**
 * For the United Kingdom, the package lists counties and boroughs at the same level as the four
 * nations.
 */
const isFirstLevel = (code: string) => !code.startsWith('GB') || /-(ENG|NIR|SCT|WLS)$/.test(code);

const regionsOf = (country: string) =>
  iso31662
    .filter(({ parent, code }) => parent === country && isFirstLevel(code))
    .sort((one, other) => (one.name < other.name ? -1 : 1))
    .map(({ code, name }) => `${code.slice(3)} ${name}`)
    .join('|');

save(
  'country-regions',
  Object.fromEntries(
    iso31661
      .toSorted((one, other) => (one.alpha3 < other.alpha3 ? -1 : 1))
      .map(({ alpha2 }) => [alpha2, regionsOf(alpha2)]),
  ),
);
