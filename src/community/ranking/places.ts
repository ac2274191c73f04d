import type { PaginaRanking, PuestoRanking } from './api';

/**
 * Flattens the pages. A member whose rank changes between pages may come twice: they keep their
 * first position, with the latest data.
 */
export function entriesOf(pages: Pick<PaginaRanking, 'data'>[]): PuestoRanking[] {
  const byPerson = new Map<number, PuestoRanking>();
  for (const { data } of pages) {
    for (const entry of data) byPerson.set(Number(entry.person_id), entry);
  }
  return [...byPerson.values()];
}

/** The winners, the best first, and everybody else. Nobody wins without points. */
export function podiumAndOthers(entries: PuestoRanking[]) {
  const podium = entries.filter(({ points }) => points > 0).slice(0, 3);
  return { podium, others: entries.filter((entry) => !podium.includes(entry)) };
}

/** How the winners stand, from left to right: of three, the first stands in the middle. */
export function asTheyStand<T>(podium: T[]): T[] {
  const [first, second, third] = podium;
  return podium.length === 3 ? [second!, first!, third!] : podium;
}

/** The flag of a country code in capitals, or the globe. */
export function countryFlag(code: string | null | undefined): string {
  if (!code || !/^[A-Z]{2}$/.test(code)) return '🌎';
  // A flag is written with its two letters, taken from the alphabet of regional indicators.
  return String.fromCodePoint(...[...code].map((letter) => letter.codePointAt(0)! + 127397));
}
