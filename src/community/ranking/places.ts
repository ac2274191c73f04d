import type { PaginaRanking, PuestoRanking } from './api';

/**
 * One list of what the pages hold. Who moves while the pages load may come twice: the first place
 * stays, with what was read last.
 */
export function entradasDe(pages: Pick<PaginaRanking, 'data'>[]): PuestoRanking[] {
  const porPersona = new Map<number, PuestoRanking>();
  for (const { data } of pages) {
    for (const entrada of data) porPersona.set(Number(entrada.person_id), entrada);
  }
  return [...porPersona.values()];
}

/** The winners, the best first, and everybody else. Nobody wins without points. */
export function repartir(entradas: PuestoRanking[]) {
  const podio = entradas.filter(({ points }) => points > 0).slice(0, 3);
  return { podio, lista: entradas.filter((entrada) => !podio.includes(entrada)) };
}

/** How the winners stand, from left to right: of three, the first stands in the middle. */
export function enElPodio<T>(podio: T[]): T[] {
  const [primero, segundo, tercero] = podio;
  return podio.length === 3 ? [segundo!, primero!, tercero!] : podio;
}

/** The flag of a country code in capitals, or the globe. */
export function countryFlag(code: string | null | undefined): string {
  if (!code || !/^[A-Z]{2}$/.test(code)) return '🌎';
  // A flag is written with its two letters, taken from the alphabet of regional indicators.
  return String.fromCodePoint(...[...code].map((letter) => letter.codePointAt(0)! + 127397));
}
