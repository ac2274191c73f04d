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

/**
 * Splits the ranking into the podium, which has up to three members and only those with points, and
 * everybody else.
 */
export function podiumAndOthers(entries: PuestoRanking[]) {
  const podium = entries.filter(({ points }) => points > 0).slice(0, 3);
  return { podium, others: entries.filter((entry) => !podium.includes(entry)) };
}

/** The podium's order from left to right: of three winners, the first is in the middle. */
export function asTheyStand<T>(podium: T[]): T[] {
  const [first, second, third] = podium;
  return podium.length === 3 ? [second!, first!, third!] : podium;
}

/** The flag emoji for an uppercase two-letter country code, or a globe for anything else. */
export function countryFlag(code: string | null | undefined): string {
  if (!code || !/^[A-Z]{2}$/.test(code)) return '🌎';
  // A flag emoji consists of the code's letters as regional indicator symbols. Each is 127397 code
  // points above its capital letter.
  return String.fromCodePoint(...[...code].map((letter) => letter.codePointAt(0)! + 127397));
}
