/*
 * Draws clients for a workshop from fixed lists of Spanish names, trades and addresses. `person`
 * first makes an address, then decides between a business and a private person. A business also
 * brings the kinds of furniture that suit its trade, as keys of `PIECES`. `isPersonal` later tells
 * the two apart by the name alone, which works because businesses begin with a word from `kinds`.
 */
import type { Luck } from '../luck';

/**
 * Split at spaces, so each first name must be a single word. A trade's `kinds` must not repeat one
 * of them, or `isPersonal` would take that business for a person.
 */
const WOMEN =
  'Carolina Irene Lidia Amparo Gabriela Olga Leticia Verónica Guadalupe Rosario Ximena Fernanda Norma Patricia Socorro Araceli Mónica Elvira Dolores Citlali Renata Alicia Beatriz Margarita'.split(
    ' ',
  );
const MEN =
  'Ernesto Bruno Darío Félix Jacinto Rogelio Arturo Héctor Gerardo Mauricio Ulises Octavio Ramón Saúl Eduardo Humberto Iván Joel Leonardo Rubén Vicente Abel Cuauhtémoc Efraín'.split(
    ' ',
  );
const SURNAMES =
  'Méndez Paz Solís Cárdenas Robles Luna Rivas Aranda Mora Rueda Piña Xicoténcatl Tlatelpa Huerta Bonilla Cuautle Sandoval Jiménez Flores Zepeda Báez Coyotl Limón Ochoa Ramírez Tecuapetla Vázquez Osorio Pineda Alcántara Morales Toxqui Galindo Nava Espíndola Serrano'.split(
    ' ',
  );

/** Types of businesses that order upholstery, with sample names and the furniture they order. */
const TRADES: { kinds: string[]; names: string[]; pieces: string[] }[] = [
  {
    kinds: ['Restaurante', 'Café', 'Fonda', 'Bar'],
    names: ['La Higuera', 'El Mural', 'Tostado', 'Los Sapos', 'Siete Moles', 'La Pasita Azul'],
    pieces: ['booth', 'stools', 'cafeChairs'],
  },
  {
    kinds: ['Hotel', 'Posada', 'Hostal'],
    names: ['Mirador del Valle', 'Casa Analco', 'del Portal', 'Los Volcanes', 'San Francisco'],
    pieces: ['headboard', 'armchair', 'booth'],
  },
  {
    kinds: ['Clínica', 'Consultorio', 'Óptica', 'Notaría'],
    names: ['Santa Rita', 'Prisma', 'Angelópolis', 'Reforma', 'El Carmen'],
    pieces: ['bench', 'officeChairs'],
  },
  {
    kinds: ['Autobuses', 'Transportes', 'Taxis'],
    names: ['del Sur', 'Malinche', 'Atlixco', 'La Unión', 'Sierra Norte'],
    pieces: ['carSeats'],
  },
  {
    kinds: ['Estudio', 'Interiores', 'Arquitectura'],
    names: ['Norte', 'Patio Nueve', 'Talavera', 'Ocho Muros', 'Cantera'],
    pieces: ['sofa', 'armchair', 'headboard', 'pouf'],
  },
];

const STREETS = [
  'Calle 14 Norte',
  'Calle 3 Sur',
  'Av. Juárez',
  'Av. 25 Poniente',
  'Blvd. Atlixco',
  'Calle 5 de Mayo',
  'Privada Las Ánimas',
  'Camino Real a Cholula',
  'Calle Matamoros',
];
const AREAS = [
  'Barrio de Analco, Puebla',
  'La Paz, Puebla',
  'Col. El Carmen, Puebla',
  'Zavaleta, Puebla',
  'San Pedro Cholula',
  'San Andrés Cholula',
  'Centro, Atlixco',
  'Centro, Tlaxcala',
];

/** Whether a client's name is a person's, rather than that of a business. */
export const isPersonal = (name: string) => [...WOMEN, ...MEN].includes(name.split(' ')[0]!);

export type Person = {
  name: string;
  /**
   * Null for a private person, but also for some businesses, so use `isPersonal` rather than this
   * field to tell them apart.
   */
  company: string | null;
  address: string;
  /** Keys of `PIECES` that the client orders. Omit for any. */
  pieces?: string[];
};

/** Generates a client of a workshop in Puebla: a private person or a business. */
export function person(luck: Luck): Person {
  // Drawn before the branch, so both kinds of client use the same draws for the address.
  const address = `${luck.pick(STREETS)} ${luck.whole(2, 3900)}, ${luck.pick(AREAS)}`;
  if (luck.happens(0.28)) {
    const { kinds, names, pieces } = luck.pick(TRADES);
    // Kind and name are drawn separately within one trade, so any pair must read well, such as
    // “Hotel del Portal”.
    const company = `${luck.pick(kinds)} ${luck.pick(names)}`;
    // `name` holds the business either way. Four in ten leave `company` null, like a client
    // entered without a company.
    return { name: company, company: luck.happens(0.6) ? company : null, address, pieces };
  }
  const first = luck.pick(luck.happens(0.6) ? WOMEN : MEN);
  // The two surnames are drawn independently and may be the same. `pieces` is left out, so a
  // private person may order any furniture.
  return { name: `${first} ${luck.pick(SURNAMES)} ${luck.pick(SURNAMES)}`, company: null, address };
}
