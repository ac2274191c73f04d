/*
 * Builds the community's sample members from tables of names, places and trades, and adds and
 * looks up members while the server runs. The sample data has no randomness: a member's position
 * in the list of people decides the id, pictures, trades and followers, so the order of the tables
 * is part of the data. Joining appends to the member list in the world, and lookups search that
 * same list by person id. The lookups for the signed-in member and for the member in a path both
 * end in one shared function, which hands its result to `found`.
 */
import { formatDateAs } from '@/core/format/formatters';

import { found } from '../answers';
import { ago } from '../clock';
import type { Ctx, World } from '../types';

/** A member of the community. Posts, messages, the ranking and the directory refer to members. */
export type Member = {
  /**
   * Seeded ids run from 101 in list order. Other modules write some of them as plain numbers, such
   * as 101 for Marta and 107 for the member who replies, so a changed order of people gives those
   * numbers to someone else.
   */
  person_id: number;
  /**
   * Ends in the member's 1-based position in the list, which keeps the slugs of two members with
   * the same name apart.
   */
  slug: string;
  name: string;
  avatar: string | null;
  cover: string | null;
  city: string | null;
  country: string | null;
  country_code: string | null;
  /**
   * Null together with `lng`: seeded members without a place and newly joined members have neither
   * coordinate.
   */
  lat: number | null;
  lng: number | null;
  specialties: string[];
  bio: string | null;
  verified: boolean;
  /**
   * True for seeded members from index 55 on, person ids 156 to 161. The list of conversations
   * leaves these members out.
   */
  demo: boolean;
  whatsapp: string | null;
  instagram: string | null;
  /**
   * Text for display such as "enero de 2019", not a date that can be parsed or sorted.
   */
  since: string;
  /** Person ids of the member's followers. */
  followers: Set<number>;
};

/**
 * `seed` unpacks the tuple by position, so the order of the parts matters.
 */
type Place = [city: string, country: string, code: string, lat: number, lng: number];

/**
 * Each key used in the list of people must exist here. `Record<string, Place>` lets any string
 * through the type check, and `seed` would throw on unpacking a place that isn't found.
 */
const PLACES: Record<string, Place> = {
  cdmx: ['Ciudad de México', 'México', 'MX', 19.4326, -99.1332],
  puebla: ['Puebla', 'México', 'MX', 19.0414, -98.2063],
  gdl: ['Guadalajara', 'México', 'MX', 20.6597, -103.3496],
  mty: ['Monterrey', 'México', 'MX', 25.6866, -100.3161],
  leon: ['León', 'México', 'MX', 21.125, -101.686],
  bogota: ['Bogotá', 'Colombia', 'CO', 4.711, -74.0721],
  medellin: ['Medellín', 'Colombia', 'CO', 6.2442, -75.5812],
  lima: ['Lima', 'Perú', 'PE', -12.0464, -77.0428],
  santiago: ['Santiago', 'Chile', 'CL', -33.4489, -70.6693],
  baires: ['Buenos Aires', 'Argentina', 'AR', -34.6037, -58.3816],
  rosario: ['Rosario', 'Argentina', 'AR', -32.9442, -60.6505],
  madrid: ['Madrid', 'España', 'ES', 40.4168, -3.7038],
  valencia: ['Valencia', 'España', 'ES', 39.4699, -0.3763],
  sevilla: ['Sevilla', 'España', 'ES', 37.3891, -5.9845],
  chicago: ['Chicago', 'Estados Unidos', 'US', 41.8781, -87.6298],
  houston: ['Houston', 'Estados Unidos', 'US', 29.7604, -95.3698],
  montevideo: ['Montevideo', 'Uruguay', 'UY', -34.9011, -56.1645],
  quito: ['Quito', 'Ecuador', 'EC', -0.1807, -78.4678],
};

/**
 * The order counts: members get their trades by index, and the member at index 21 gets the first
 * seven.
 */
const TRADES = [
  'Muebles clásicos',
  'Tapicería automotriz',
  'Restauración',
  'Náutica',
  'Cuero',
  'Cabeceros y paneles',
  'Restaurantes y hoteles',
  'Cortinas',
  'Capitoné',
  'Sillas de oficina',
];

/** Name and place of each member. The first five have an account for signing in. */
const PEOPLE: [name: string, place: keyof typeof PLACES | null][] = [
  ['Marta Ibáñez', 'puebla'],
  ['Tomás Rey', 'cdmx'],
  ['Nuria Costa', 'valencia'],
  ['Dana Whitfield', 'chicago'],
  ['Owen Pratt', 'chicago'],
  ['Rosa Elena Quiroga', 'gdl'],
  ['Julián Prado', 'cdmx'],
  ['Teresa Valdivia', 'lima'],
  ['Ignacio Bustos', 'santiago'],
  ['Camila Ferreyra', 'baires'],
  ['Hugo Santibáñez', 'mty'],
  ['Lucía Arango', 'medellin'],
  ['Esteban Montoya', 'bogota'],
  ['Pilar Ordóñez', 'madrid'],
  ['Ramiro Olvera', 'leon'],
  ['Inés Carrasco', 'sevilla'],
  ['Fabián Duarte', 'rosario'],
  ['Noemí Salcedo', 'quito'],
  ['Óscar Villalobos', 'houston'],
  ['Beatriz Luján', 'montevideo'],
  ['Adrián Cienfuegos', 'puebla'],
  ['Graciela Peralta de la Torre y Mendizábal', 'cdmx'],
  ['Samuel Ocampo', 'gdl'],
  ['Verónica Tejada', 'lima'],
  ['Emilio Rangel', 'mty'],
  ['Carmen Alcázar', 'sevilla'],
  ['Diego Urrutia', 'santiago'],
  ['Paola Restrepo', 'medellin'],
  ['Martín Echeverría', 'baires'],
  ['Aurora Gallegos', 'leon'],
  ['Sergio Naranjo', 'quito'],
  ['Elena Vidal', 'valencia'],
  ['Raúl Barrientos', 'cdmx'],
  ['Silvia Cordero', 'madrid'],
  ['Mauricio Lozano', 'bogota'],
  ['Jimena Arriaga', 'puebla'],
  ['Ernesto Fuentes', 'houston'],
  ['Rocío Maldonado', 'gdl'],
  ['Federico Sosa', 'montevideo'],
  ['Yolanda Espinosa', 'mty'],
  ['Nicolás Herrera', 'rosario'],
  ['Clara Benavides', 'lima'],
  ['Gonzalo Pizarro', 'santiago'],
  ['Ximena Toledo', 'cdmx'],
  ['Andrés Calderón', 'medellin'],
  ['Leonor Castaño', 'madrid'],
  ['Tadeo Villaseñor', 'leon'],
  ['Miriam Cabral', 'baires'],
  ['Rodrigo Zamora', 'puebla'],
  ['Isabel Montes', 'sevilla'],
  ['Gael Mendoza', 'gdl'],
  ['Lorena Acevedo', 'bogota'],
  ['Víctor Hugo Paredes', 'quito'],
  ['Ana María López', 'cdmx'],
  ['Joaquín Ferrer', 'valencia'],
  ['Daniela Ríos', 'mty'],
  ['Benito Alarcón', 'houston'],
  ['Marisol Guerra', 'lima'],
  ['Álvaro Quintana', 'madrid'],
  ['Pepe', null],
  ['Sofía Land', null],
];

/**
 * Each call returns new objects and new follower sets with the same contents. The seed of the
 * notifications relies on this when it calls the function again for names and ids.
 */
export function seed(): Member[] {
  const members = PEOPLE.map(([name, place], i): Member => {
    // Without a place all five parts become null at once, so a member never has a city without
    // coordinates.
    const [city, country, country_code, lat, lng] = place
      ? PLACES[place]!
      : [null, null, null, null, null];
    // Portraits with even numbers show women. The offset matches the portraits to the names.
    const portrait = i + (i < 3 || i > 58 ? 102 : 1);
    // Spreads the members of one city, so that their markers on the map don't overlap.
    const shift = (n: number) => (((i * n) % 17) - 8) / 120;
    // The remainders of `i` leave different fields empty for different members: index 8 has no
    // avatar, index 3 no cover, index 4 no bio, index 12 no specialties. Index 1 (Tomás) gets id
    // 102, the trades at 1 and 4, "Tapicería automotriz" and "Cuero", and "marzo de 2020". His
    // coordinates move by (7 - 8) / 120 = -0.008 and (11 - 8) / 120 = 0.025 degrees; no shift
    // exceeds 8 / 120, about 0.067. A person follows him if the id times 4 leaves less than 3 when
    // divided by 11.
    return {
      person_id: 101 + i,
      slug: slugOf(name, i),
      name,
      avatar: i % 9 === 8 ? null : `persona-${portrait}.svg`,
      cover: i % 4 === 3 ? null : `portada-${i + 1}.svg`,
      city,
      country,
      country_code,
      lat: lat === null ? null : lat + shift(7),
      lng: lng === null ? null : lng + shift(11),
      specialties: i % 13 === 12 ? [] : [0, 3].slice(0, 1 + (i % 2)).map((n) => trade(i + n)),
      bio:
        i % 5 === 4
          ? null
          : `${trade(i)} desde hace ${3 + (i % 28)} años. Trabajo a mano, con materiales que duran, y respondo por cada pieza que sale del taller.`,
      verified: i % 3 === 0,
      demo: i >= 55,
      whatsapp: i % 4 === 2 ? null : `+52 (222) 555-0${100 + i}`,
      instagram: i % 3 === 1 ? null : `@${slugOf(name, i).replace(/-/g, '.')}`,
      since: `${['enero', 'marzo', 'junio', 'octubre'][i % 4]} de ${2019 + (i % 7)}`,
      followers: new Set(PEOPLE.map((_, n) => 101 + n).filter((id) => (id * (i + 3)) % 11 < 3)),
    };
  });
  // One member has very many specialties, another an empty profile.
  Object.assign(members[21]!, { specialties: TRADES.slice(0, 7) });
  // Index 59 is "Pepe", who has no place in the list of people, so his city and coordinates are
  // null already and aren't reset here. A person inserted before him would move this index to
  // someone else.
  Object.assign(members[59]!, {
    avatar: null,
    cover: null,
    specialties: [],
    bio: null,
    whatsapp: null,
    instagram: null,
  });
  return members;
}

/**
 * Starts again at the first trade after the last: 14 gives the trade at index 4, "Cuero".
 */
const trade = (i: number) => TRADES[i % TRADES.length]!;

function slugOf(name: string, i: number): string {
  // NFD splits an accented letter into the plain letter and a mark, and the next step removes the
  // mark. Without it the whole letter would go: "Ibáñez" would become "ibez" instead of "ibanez".
  const plain = name
    .normalize('NFD')
    .replace(/[^\w\s]/g, '')
    .toLowerCase();
  // `i` is zero-based and the suffix starts at 1: "Marta Ibáñez" at index 0 becomes
  // "marta-ibanez-1". If nothing of a name is left after the clean-up, the slug is just the hyphen
  // and the number.
  return `${plain.trim().replace(/\s+/g, '-')}-${i + 1}`;
}

/** Adds a new member with an empty profile. */
export function join({ members }: World, person_id: number, name: string) {
  const month = { month: 'long', year: 'numeric' } as const;
  // `members.length` is read before the push, so it is the new member's own index: after 61
  // members the slug ends in 62. The follower set is created here for each member, because a
  // shared one would mix their followers.
  members.push({
    ...{ person_id, name, slug: slugOf(name, members.length) },
    ...{ avatar: null, cover: null, bio: null, whatsapp: null, instagram: null, specialties: [] },
    ...{ city: null, country: null, country_code: null, lat: null, lng: null },
    ...{ verified: false, demo: false, followers: new Set() },
    since: formatDateAs(new Date(ago()), 'es-MX', month),
  });
}

/** The signed-in member. */
export const ownMember = (c: Ctx) => memberOf(c, c.get('account').personId);

/** The member whose person id is in the request's path. */
export const askedMember = (c: Ctx) => memberOf(c, Number(c.req.param('id')));

/**
 * Compares with strict equality, so `id` must be a number. A path id that isn't numeric arrives as
 * NaN, which equals no person id, and `found` then receives undefined, just as for an unknown
 * member.
 */
export const memberOf = (c: Ctx, id: number) =>
  found(c.get('world').members.find(({ person_id }) => person_id === id));
