/** Furniture that the workshop upholsters. `work` is the price range for one, without the cloth. */
type Piece = {
  /**
   * Alternative names for the job, in the clients' language. They share the entry's picture,
   * count, prices and days, so a job that needs other figures needs its own entry.
   */
  titles: string[];
  /** The kind of sample picture that shows the furniture. */
  picture: string;
  /**
   * How many pieces one job may cover. Equal bounds, as for a sofa, fix the number at one.
   */
  count: [least: number, most: number];
  /**
   * Both bounds are for a single piece, so the work on a set grows with the count: 12 dining
   * chairs at 380 to 760 come to between 4560 and 9120.
   */
  work: [low: number, high: number];
  /** Metres of cloth for one piece of furniture. */
  cloth: number;
  /** Days from the accepted quote to the delivery. */
  days: [least: number, most: number];
};

/**
 * The keys are used as plain strings in the `pieces` lists of people.ts. Since the type accepts
 * any string, renaming a key here gives no type error there, and the lookup would find nothing.
 * `diningChairs` is in no trade's list, so it is left to clients without a list of their own.
 * Cloth is given for one piece too: 16 to 48 café chairs at 0.7 metres need 11.2 to 33.6 metres.
 */
export const PIECES: Record<string, Piece> = {
  sofa: {
    titles: [
      'Retapizar sofá de tres plazas',
      'Sofá en L con chaise longue',
      'Sofá cama: espuma y funda nuevas',
      'Restaurar sofá Chesterfield',
    ],
    picture: 'sofa',
    count: [1, 1],
    work: [4800, 9600],
    cloth: 11,
    days: [14, 30],
  },
  armchair: {
    titles: ['Sillón orejero', 'Butaca de lectura', 'Restaurar butaca de los años cincuenta'],
    picture: 'butaca',
    count: [1, 2],
    work: [2400, 4600],
    cloth: 5,
    days: [10, 24],
  },
  diningChairs: {
    titles: ['Sillas de comedor', 'Sillas de comedor con respaldo capitoné'],
    picture: 'silla',
    count: [4, 12],
    work: [380, 760],
    cloth: 0.8,
    days: [8, 18],
  },
  cafeChairs: {
    titles: ['Sillas del salón principal', 'Sillas de la terraza, tela para exterior'],
    picture: 'silla',
    count: [16, 48],
    work: [320, 540],
    cloth: 0.7,
    days: [20, 40],
  },
  officeChairs: {
    titles: ['Sillas de oficina: asiento y respaldo', 'Sillas de visita para la sala de espera'],
    picture: 'silla',
    count: [4, 18],
    work: [420, 680],
    cloth: 0.9,
    days: [7, 16],
  },
  stools: {
    titles: ['Bancos altos de la barra'],
    picture: 'taburete',
    count: [4, 14],
    work: [260, 420],
    cloth: 0.5,
    days: [6, 14],
  },
  bench: {
    titles: ['Banca de recepción', 'Banca para el pie de la cama'],
    picture: 'banco',
    count: [1, 3],
    work: [1600, 3200],
    cloth: 2.5,
    days: [8, 20],
  },
  booth: {
    titles: ['Gabinetes del restaurante', 'Banca corrida en L'],
    picture: 'reservado',
    count: [2, 8],
    work: [3800, 6200],
    cloth: 6,
    days: [21, 45],
  },
  headboard: {
    titles: ['Cabecera capitoné king size', 'Cabecera lisa matrimonial', 'Cabecera con orejas'],
    picture: 'cabecero',
    count: [1, 1],
    work: [2800, 5400],
    cloth: 4,
    days: [9, 21],
  },
  carSeats: {
    titles: ['Asientos de camioneta', 'Asientos de autobús, primera fila', 'Asiento de moto'],
    picture: 'asiento',
    count: [1, 6],
    work: [1400, 2900],
    cloth: 2.2,
    days: [5, 15],
  },
  pouf: {
    titles: ['Puf redondo', 'Par de pufs con cajón'],
    picture: 'puf',
    count: [1, 2],
    work: [850, 1500],
    cloth: 1.6,
    days: [5, 12],
  },
};

/**
 * Prices need not be whole numbers, as 284.5 shows, so amounts that include cloth can have
 * decimals.
 */
export const CLOTHS: [name: string, price: number][] = [
  ['Lino crudo', 310],
  ['Terciopelo verde olivo', 420],
  ['Terciopelo azul petróleo', 420],
  ['Chenille gris perla', 284.5],
  ['Bouclé marfil', 465],
  ['Piel sintética color miel', 240],
  ['Piel sintética negra, grado automotriz', 275],
  ['Loneta de rayas para exterior', 350],
  ['Jacquard vino', 390],
  ['Microfibra antimanchas color arena', 265],
];

/**
 * Unlike a cloth, an extra has a price range, with the lower bound first. Nothing here ties an
 * extra to a kind of furniture, so the table alone doesn't keep turned legs away from car seats.
 */
export const EXTRAS: [name: string, low: number, high: number][] = [
  ['Espuma de alta densidad', 480, 1650],
  ['Resortes y cinchas nuevas', 650, 1400],
  ['Reparar y barnizar la madera', 700, 2300],
  ['Patas de encino torneadas', 520, 980],
  ['Recolección y entrega a domicilio', 350, 900],
  ['Botones forrados y vivo en contraste', 280, 760],
];

/**
 * Plain text without any effect on figures: the note that the client brings the cloth doesn't
 * remove a price by itself. The lengths differ widely, from a few words to two full sentences.
 * These are separate from the English `NOTES` in opportunity-records.ts.
 */
export const NOTES = [
  'Entrega en el domicilio, segundo piso sin ascensor.',
  'La madera se conserva: solo limpiar y encerar.',
  'El cliente trae la tela.',
  'Llamar antes de pasar: hay perro.',
  'Costuras dobles; en la casa hay dos gatos y un niño de tres años.',
  'Factura a nombre de la empresa. Entrega por la puerta de servicio, de lunes a jueves, antes de las once.',
];
