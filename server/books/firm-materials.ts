/*
 * Builds the stock list by crossing the two workstations in `PLACES` with every variant of every
 * entry in `WARES`. Prices, units and pictures come from the entry, while the stock is drawn
 * separately for each workstation. Vendors and orders must be generated first, because the rows
 * store their ids.
 */
import type { Material } from '@/corvane/production/inventory/material';

import { luckOf } from '../luck';
import type { FirmOrder } from './firm-orders';
import type { FirmVendor } from './firm-vendors';

/** A stored material. Its vendor is looked up for each response. */
export type FirmMaterial = Omit<Material, 'vendor' | 'image_url' | 'status'> & {
  id: number;
  status: number;
  workstation_id: number;
};

type Ware = {
  /**
   * Must equal a vendor's name in firm-vendors.ts exactly. Otherwise the lookup in `makeMaterials`
   * finds nothing and throws.
   */
  vendor: string;
  /** Names of the material's variants, each with the colour number of its sample picture. */
  names: Record<string, number>;
  unit: string;
  price: number;
  department: string;
  /** Typical stock, in `unit`. */
  usual: number;
  /** Kind of the sample pictures. Omit if the material has none. */
  looks?: string;
};

/**
 * The order of the variants matters: the first of each entry gets the description and an order,
 * and the last gets status 0. Keys that look like whole numbers would break this, since JavaScript
 * lists them first.
 */
const WARES: Ware[] = [
  {
    vendor: 'Great Lakes Vinyl',
    names: {
      'V881 Coffee': 14,
      'V882 Oxblood': 5,
      'V883 Ivory': 0,
      'V884 Black': 15,
      'V885 Saddle': 2,
      'V886 Forest': 9,
      'V887 Navy': 11,
      'V888 Slate': 13,
      'V889 Honey': 3,
      'V890 Teal': 10,
      'V891 Terracotta': 4,
      'V892 Sand': 1,
    },
    unit: 'yards',
    price: 14.5,
    department: 'Upholstery',
    usual: 60,
    looks: 'vinil',
  },
  {
    vendor: 'Hendrickson & Daughters Commercial Upholstery Fabrics',
    names: {
      'Bouclé Oat': 1,
      'Bouclé Charcoal': 13,
      'Bouclé Rust': 4,
      'Bouclé Moss': 8,
      'Bouclé Ink': 11,
      'Bouclé Chalk': 0,
      'Bouclé Rosewood and Smoke, for outdoor use': 6,
    },
    unit: 'yards',
    price: 38,
    department: 'Upholstery',
    usual: 24,
    looks: 'boucle',
  },
  {
    vendor: 'Prairie Foam',
    names: { 'Seat foam, 4 in': 0, 'Seat foam, 5 in': 1, 'Back foam, 2 in': 12, Batting: 0 },
    unit: 'sheets',
    price: 46,
    department: 'Foam',
    usual: 18,
    looks: 'espuma',
  },
  {
    vendor: 'Kinzie Lumber Yard',
    names: { 'Plywood 3/4 in': 0, 'Plywood 1/2 in': 0, 'Poplar 2 × 4': 0, 'Kick plate, oak': 0 },
    unit: 'boards',
    price: 52.4,
    department: 'Frame shop',
    usual: 30,
  },
  {
    vendor: 'Cicero Thread & Zipper',
    names: { 'Bonded nylon thread, black': 15, 'Bonded nylon thread, brown': 14 },
    unit: 'spools',
    price: 11.8,
    department: 'Sewing',
    usual: 14,
    looks: 'hilo',
  },
  {
    vendor: 'Halsted Hardware Supply',
    names: { 'Staples 80/10': 12, 'Staples 80/14': 12 },
    unit: 'boxes',
    price: 4.6,
    department: 'Upholstery',
    usual: 25,
    looks: 'grapas',
  },
];

/**
 * Workstation ids. Each one adds a row for all 31 variants.
 */
const PLACES = [4, 5];

/** Generates the materials in stock at the firm's store and factory. */
export function makeMaterials(vendors: FirmVendor[], orders: FirmOrder[]): FirmMaterial[] {
  const luck = luckOf('materials');
  // In each entry, `i` and `length` count its variants. 'V882 Oxblood' is second, so its link ends
  // in 2, and its shade 5 makes the picture `articulo-vinil-5.svg`. Stock runs from 0 to twice the
  // usual amount, so up to 120 yards for vinyl. The first variant refers to `orders[0]`, the
  // newest order, so `orders` must not be empty.
  const rows = PLACES.flatMap((workstation_id) =>
    WARES.flatMap(({ names, looks, usual, price, vendor, ...ware }) =>
      Object.entries(names).map(([color, shade], i, { length }) => ({
        ...{ ...ware, color, workstation_id },
        price_per_unit: price,
        stock: luck.whole(0, 2 * usual),
        vendor_id: vendors.find(({ name }) => name === vendor)!.id,
        vendor_link: looks ? `https://shop.example.com/${looks}/${i + 1}` : null,
        description: i === 0 ? 'Check the colour of a new roll against the last one.' : null,
        image_path: looks ? `articulo-${looks}-${shade}.svg` : null,
        order_id: i === 0 ? orders[0]!.id : null,
        status: i === length - 1 ? 0 : 1,
      })),
    ),
  );
  // Numbers the rows across both workstations: 2001 to 2031 for the first, 2032 to 2062 for the
  // second.
  return rows.map((row, i) => ({ id: 2001 + i, ...row }));
}
