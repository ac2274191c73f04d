/*
 * Builds the store's catalogue from tables of product lines. `makeCatalogue` pairs the lines with
 * their shades, has `articleOf` derive the name, prices, description and picture names of each
 * article, then shuffles the result and numbers it. The chance values come from `luckOf`, which is
 * given a text containing the article's name. Renaming a line or a shade therefore changes more
 * than the label: it also affects the place, the article number and possibly whether there is a
 * price.
 */
import type { Producto } from '@/workshop/store/types';

import { luckOf, type Luck } from '../../luck';
import { SHADES } from '../../pictures/goods';

/** A stored product of the materials store. */
export type Article = Omit<Producto, 'image_url' | 'image_urls' | 'images' | 'price'> & {
  /** The supplier's name, which isn't shown to customers. */
  supplier: string;
  /** Regular and member price in US dollars. Null while the supplier hasn't given one. */
  price: number | null;
  /**
   * Null exactly when `price` is null, because `articleOf` derives it from that price. Checkout
   * refuses articles without it.
   */
  memberPrice: number | null;
  /**
   * File names, not addresses. The first one is the main picture in product lists. May be empty.
   */
  pictures: string[];
};

/**
 * The template for one or more articles. The fields below don't reach the article as they are:
 * `articleOf` uses them up or rewrites them.
 */
type Line = Pick<Article, 'category' | 'unit' | 'brand' | 'application' | 'supplier'> & {
  /** The kind of sample picture. */
  sort: string;
  /**
   * A name written all in capitals also decides how the shade is appended to it.
   */
  name: string;
  /**
   * Always given here, though `articleOf` may replace it with null.
   */
  price: number;
  /**
   * Each fact becomes a line of its own in the description, between the introduction and `told`.
   */
  facts: string[];
  told: string;
};

/**
 * Shared values that are spread into the lines below. A key written after the spread wins, which
 * is how `vinyl` and some of the fabrics get a different supplier. Keep the spread first when
 * adding a line.
 */
const yard = { unit: 'yard', supplier: 'Charlotte Fabrics' };
const fabric = { ...yard, category: 'fabric', brand: 'Telar Aldama', application: 'Interior' };
const vinyl = { ...yard, category: 'vinyl', brand: 'Norvinil', supplier: 'Keyston Bros' };
/**
 * Has no supplier, so each leather line has to name its own.
 */
const leather = { category: 'leather', unit: 'each', brand: 'Curtidos Ibarra' };

/** Products that are available in every colour. */
// prettier-ignore
const LINES: Line[] = [
  { ...fabric, sort: 'lino', name: 'Lino Toledo', price: 18.5, facts: ['Content: 55% lino, 45% viscosa', 'Width: 54 in', 'Double Rubs: 30,000'], told: 'Lino lavado de caída suave. Se arruga poco y gana con el uso.' },
  { ...fabric, sort: 'terciopelo', name: 'Terciopelo Capri', price: 24.9, facts: ['Content: 100% poliéster', 'Width: 55 in', 'Double Rubs: 100,000'], told: 'Terciopelo corto que no marca. Para sillones, cabeceros y reservados de mucho uso.' },
  { ...fabric, sort: 'boucle', name: 'BOUCLÉ ALBA 54IN', price: 31, facts: ['Composition: 68% acrílico, 32% lana', 'Width: 54 in', 'Double Rubs: 40,000'], told: 'Rizo grueso y mullido.' },
  { ...fabric, sort: 'espiga', name: 'Tweed Espiga Norte', price: 22.4, supplier: 'Europatex', facts: ['Content: 80% poliéster, 20% lana', 'Width: 56 in', 'Double Rubs: 60,000'], told: 'Espiga fina de dos tonos. Disimula el polvo y el pelo de las mascotas.' },
  { ...fabric, sort: 'rayas', name: 'RAYAS RIVIERA EXTERIOR', application: 'Exterior', price: 27.8, supplier: 'Europatex', facts: ['Content: 100% acrílico teñido en masa', 'Width: 54 in', 'Finish: Repele el agua'], told: 'No pierde el color con el sol. Se lava con agua y jabón neutro.' },
  { ...fabric, sort: 'cuadros', name: 'Cuadros Oban', price: 20.6, facts: ['Content: 100% algodón', 'Width: 54 in', 'Double Rubs: 25,000'], told: 'El dibujo se repite cada 12 cm: calcula un poco más de tela para casarlo.' },
  { ...fabric, sort: 'hojas', name: 'JACQUARD FOLLAJE', price: 29.5, supplier: 'Europatex', facts: ['Content: 60% algodón, 40% poliéster', 'Width: 55 in'], told: 'Tejido con relieve. El dibujo se repite cada 14 cm.' },
  { ...fabric, sort: 'terciopelo', name: 'Microfibra Duna', price: 13.6, facts: ['Content: 100% poliéster', 'Width: 58 in', 'Double Rubs: 80,000', 'Finish: Antimanchas'], told: 'Se limpia con un paño húmedo. La más pedida para salas con niños.' },
  { ...vinyl, sort: 'vinil', name: 'VINIL MARINO-NAUTICO', application: 'Náutico y exterior', price: 16.9, facts: ['Width: 54 in', 'Weight: 32 oz / yd', 'Backing: Poliéster tejido', 'Finish: Protección UV y antihongos'], told: 'Para asientos de lancha, terrazas y gimnasios. Soporta sal, sol y cloro.' },
  { ...vinyl, sort: 'vinil', name: 'Vinil Automotriz Ruta', application: 'Automotriz', price: 14.2, facts: ['Width: 54 in', 'Backing: Espuma de 2 mm', 'Double Rubs: 150,000'], told: 'Grano fino, igual al de fábrica en la mayoría de las camionetas.' },
  { ...vinyl, sort: 'vinil', name: 'VINIL CONTRACT SIERRA', application: 'Restaurantes y clínicas', price: 19.4, facts: ['Width: 54 in', 'Double Rubs: 300,000', 'Finish: Antibacterial'], told: 'Resiste alcohol y cloro diluido. Cumple con la norma contra el fuego para lugares públicos.' },
  { ...vinyl, sort: 'pespunte', name: 'Vinil Acolchado Rombo', application: 'Automotriz', price: 26.3, facts: ['Width: 52 in', 'Backing: Espuma de 6 mm'], told: 'Ya viene pespunteado en rombos de 5 cm.' },
  { ...leather, sort: 'cuero', name: 'Piel de res Hacienda', supplier: 'Keyston Bros', application: 'Muebles', price: 265, facts: ['Item Weight: 6.5 kg', 'Finish: Semianilina'], told: 'Cuero entero, de 4.5 a 5 metros cuadrados. Cada pieza tiene marcas propias.' },
  { ...leather, sort: 'cuero', name: 'PIEL AUTOMOTRIZ GT', supplier: 'Keyston', application: 'Automotriz', price: 298, facts: ['Item Weight: 5.8 kg', 'Finish: Pigmentada'], told: 'Cuero entero de grano corregido y color parejo.' },
  { ...leather, sort: 'cuero', name: 'Media piel Nappa', supplier: 'Europatex', application: 'Muebles', price: 172, facts: ['Item Weight: 3.1 kg', 'Finish: Anilina'], told: 'Muy suave al tacto. Para cojines y respaldos, no para asientos de uso diario.' },
];

/**
 * Has no unit or application, because they differ between the products. Each line that spreads it
 * must set both.
 */
const hardware = { category: 'hardware', supplier: 'Keyston Bros', brand: 'Herrajes Corsa' };

/** Products that are available in a few colours only, given as indices of `SHADES`. */
// prettier-ignore
const COLOURED: (Line & { shades: number[] })[] = [
  { ...hardware, sort: 'hilo', name: 'HILO NYLON #69', unit: 'each', price: 9.8, shades: [0, 2, 5, 8, 11, 13, 14, 15], application: 'Costura a máquina', facts: ['Weight: 8 oz'], told: 'Carrete de 1,300 yardas, encerado.' },
  { ...hardware, sort: 'cierre', name: 'Cierre continuo núm. 5', unit: 'Yards', price: 0.65, shades: [0, 1, 13, 14, 15], application: 'Cojines', facts: ['Width: 1.2 in'], told: 'Se corta a la medida. Los carros se piden aparte.' },
  { ...hardware, sort: 'cordon', name: 'Cordón trenzado 10 mm', unit: 'yard', price: 2.4, shades: [0, 3, 5, 9, 11, 15], application: 'Acabados', facts: ['Content: 100% rayón'], told: 'Con ceja para coser.' },
  { ...hardware, sort: 'botones', name: 'BOTONES FORRADOS 22MM', unit: 'box', price: 12.5, shades: [0, 4, 10, 12, 13], application: 'Capitoné', facts: ['Content: 50 piezas'], told: 'Forrados en terciopelo, con ojal de alambre.' },
];

// prettier-ignore
const SINGLE: Line[] = [
  ...['1', '2', '3', '4', '5'].flatMap((inches, i) =>
    [['18', 'suave'], ['24', 'media'], ['30', 'firme'], ['35', 'extrafirme']].map(([density, feel], k) => ({
      category: 'foam', sort: 'espuma', brand: 'Espumas Poblana', supplier: 'Keyston Bros', unit: 'sheet', application: 'Asientos y respaldos',
      name: `ESPUMA ${inches}IN DENSIDAD ${density}`, price: 9 + i * 9.5 + k * 4.25,
      facts: ['Width: 24 in', `Weight: ${density} kg / m3`], told: `Hoja de 24 × 72 pulgadas, de tacto ${feel}.`,
    })),
  ),
  ...[['80/6', 3.9], ['80/8', 4.2], ['80/10', 4.6], ['80/12', 5.1]].map(([size, price]) => ({
    ...hardware, sort: 'grapas', name: `Grapas ${size}`, unit: 'box', price: Number(price), application: 'Engrapadora neumática', facts: ['Content: 10,000 piezas', 'Finish: Galvanizado'], told: 'Punta de cincel, para madera dura y suave.',
  })),
  ...['latón viejo', 'níquel', 'bronce', 'negro'].map((finish, i) => ({
    ...hardware, sort: 'tachuelas', name: `Tachuela decorativa ${finish}`, unit: 'box', price: 11.5 + i, application: 'Acabados', facts: ['Content: 500 piezas', 'Width: 0.43 in'], told: 'Cabeza redonda de 11 mm.',
  })),
  ...['Cincha elástica 7 cm', 'Cincha de yute 9 cm'].map((name, i) => ({
    ...hardware, sort: 'cincha', name, unit: 'roll', price: 28 - i * 9, application: 'Asientos', facts: ['Item Weight: 2.2 kg'], told: 'Rollo de 50 metros.',
  })),
  { ...hardware, sort: 'resortes', name: 'Resorte cónico calibre 9', unit: 'ea', price: 1.1, application: 'Asientos', facts: ['Finish: Acero cobrizado'], told: 'Para el amarre tradicional a ocho nudos.' },
  { ...hardware, sort: 'pegamento', name: 'PEGAMENTO DE CONTACTO 1 GAL', unit: 'galón', price: 34, application: 'Espuma, madera y tela', facts: ['Item Weight: 3.6 kg'], told: 'Seca en 10 minutos. Trabaja con la ventana abierta.' },
];

/** Generates the catalogue. The products' order is random, but always the same. */
export function makeCatalogue(): Article[] {
  // Gives the lines of `LINES` every index of `SHADES`, so that both tables can be handled alike.
  // The index `i` below runs on through both: the 15 entries of `LINES` take 0 to 14, and
  // `COLOURED` starts at 15.
  const coloured = [...LINES.map((line) => ({ ...line, shades: [...SHADES.keys()] })), ...COLOURED];
  const articles = [
    ...coloured.flatMap(({ shades, ...line }, i) =>
      shades.map((shade) => articleOf(line, shade + i * SHADES.length, SHADES[shade]![0])),
    ),
    ...SINGLE.map((line, i) => articleOf(line, i)),
  ];
  // Each place is drawn once before sorting, so the comparison gives consistent results. The ids
  // are handed out after the sort and follow the shuffled order from 7001 up. Adding, removing or
  // renaming an article can therefore shift the ids of others, so don't rely on a fixed id for a
  // product.
  return articles
    .map((article) => ({ article, place: luckOf(`place of ${article.name}`).between(0, 1) }))
    .sort((a, b) => a.place - b.place)
    .map(({ article }, i) => ({ ...article, id: 7001 + i }));
}

/**
 * Makes one article of a line. `number` only serves to name the pictures, and `shade` is missing
 * for products that come in a single version.
 */
function articleOf(line: Line, number: number, shade?: string): Omit<Article, 'id'> {
  // Separates what must not be copied as it is. `kept` holds the remaining fields, which go into
  // the article unchanged.
  const { sort, facts, told, price, name: lineName, ...kept } = line;
  // Digits and signs don't matter: 'HILO NYLON #69' counts as capitals, 'Vinil Automotriz Ruta'
  // doesn't.
  const isLoud = lineName === lineName.toUpperCase();
  // With a shade called 'Azul', 'JACQUARD FOLLAJE' would become 'JACQUARD FOLLAJE (AZUL)' and
  // 'Lino Toledo' would become 'Lino Toledo azul'.
  const name = !shade
    ? lineName
    : isLoud
      ? `${lineName} (${shade.toUpperCase()})`
      : `${lineName} ${shade.toLowerCase()}`;
  // All further draws for the article come from this one source, in a fixed order: price,
  // description, pictures. Inserting or moving a draw changes the values drawn after it.
  const luck = luckOf(name);
  // About one article in ten has no price yet. It stays in the catalogue but can't be bought.
  const cost = luck.happens(0.1) ? null : price;
  // The member price is 85% of the regular one, rounded to whole cents: 172 gives 14620 / 100 =
  // 146.2, and 0.65 gives 55.25, rounded to 55, so 0.55. The `&&` passes a null price on instead
  // of turning it into 0. About one article in twenty gets no pictures.
  return {
    ...kept,
    name,
    price: cost,
    memberPrice: cost && Math.round(cost * 85) / 100,
    description: [introOf(line, name, luck), ...facts, told].join('\n'),
    pictures: luck.happens(0.05) ? [] : picturesOf(line, number),
  };
}

/** The first line of a product's description, with the supplier's name and article number. */
const introOf = ({ supplier }: Line, name: string, luck: Luck) =>
  `${name}, ${luck.pick(['TX', 'MV', 'KB'])}-${luck.whole(1000, 9999)}, Color #${luck.whole(1, 99)}, ${supplier}`;

function picturesOf({ sort, category }: Line, number: number) {
  // Materials sold for their surface get a close-up as well. The lines' `category` values must
  // match these words exactly.
  const hasSurface = ['fabric', 'vinyl', 'leather'].includes(category ?? '');
  // 'articulo' has to come first, because product lists show the first picture.
  const views = hasSurface ? ['articulo', 'detalle'] : ['articulo'];
  // For the sort 'lino' and number 3, this gives 'articulo-lino-3.svg' and 'detalle-lino-3.svg'.
  return views.map((view) => `${view}-${sort}-${number}.svg`);
}
