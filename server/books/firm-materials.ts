import type { Material } from '@/corvane/production/inventory/material';

import { luckOf } from '../luck';
import type { FirmOrder } from './firm-orders';
import type { FirmVendor } from './firm-vendors';

/** A material as it is kept: its vendor is looked up. */
export type FirmMaterial = Omit<Material, 'vendor' | 'image_url' | 'status'> & {
  id: number;
  status: number;
  workstation_id: number;
};

type Ware = {
  vendor: string;
  names: string[];
  unit: string;
  price: number;
  department: string;
  /** How much of it is usually there. */
  usual: number;
  /** What it looks like, where there is a picture of it. */
  looks?: string;
};

const WARES: Ware[] = [
  {
    vendor: 'Great Lakes Vinyl',
    names:
      'V881 Coffee,V882 Oxblood,V883 Ivory,V884 Black,V885 Saddle,V886 Forest,V887 Navy,V888 Slate,V889 Mustard,V890 Teal,V891 Wine,V892 Sand'.split(
        ',',
      ),
    unit: 'yards',
    price: 14.5,
    department: 'Upholstery',
    usual: 60,
    looks: 'vinil',
  },
  {
    vendor: 'Hendrickson & Daughters Commercial Upholstery Fabrics',
    names:
      'Bouclé Oat,Bouclé Charcoal,Bouclé Rust,Bouclé Moss,Bouclé Ink,Bouclé Chalk,Bouclé Rosewood and Smoke, for outdoor use'.split(
        /,(?! )/,
      ),
    unit: 'yards',
    price: 38,
    department: 'Upholstery',
    usual: 24,
    looks: 'boucle',
  },
  {
    vendor: 'Prairie Foam',
    names: ['Seat foam, 4 in', 'Seat foam, 5 in', 'Back foam, 2 in', 'Batting'],
    unit: 'sheets',
    price: 46,
    department: 'Foam',
    usual: 18,
    looks: 'espuma',
  },
  {
    vendor: 'Kinzie Lumber Yard',
    names: ['Plywood 3/4 in', 'Plywood 1/2 in', 'Poplar 2 × 4', 'Kick plate, oak'],
    unit: 'boards',
    price: 52.4,
    department: 'Frame shop',
    usual: 30,
  },
  {
    vendor: 'Cicero Thread & Zipper',
    names: ['Bonded nylon thread, black', 'Bonded nylon thread, brown'],
    unit: 'spools',
    price: 11.8,
    department: 'Sewing',
    usual: 14,
    looks: 'hilo',
  },
  {
    vendor: 'Halsted Hardware Supply',
    names: ['Staples 80/10', 'Staples 80/14'],
    unit: 'boxes',
    price: 4.6,
    department: 'Upholstery',
    usual: 25,
    looks: 'grapas',
  },
];

const PLACES = [4, 5];

/** What lies in the firm's store and in its factory. */
export function makeMaterials(vendors: FirmVendor[], orders: FirmOrder[]): FirmMaterial[] {
  const luck = luckOf('materials');
  const rows = PLACES.flatMap((workstation_id) =>
    WARES.flatMap(({ names, looks, usual, price, vendor, ...ware }) =>
      names.map((color, i) => ({
        ...{ ...ware, color, workstation_id },
        price_per_unit: price,
        stock: luck.whole(0, 2 * usual),
        vendor_id: vendors.find(({ name }) => name === vendor)!.id,
        vendor_link: looks ? `https://shop.example.com/${looks}/${i + 1}` : null,
        description: i === 0 ? 'Check the colour of a new roll against the last one.' : null,
        image_path: looks ? `articulo-${looks}-${i + 1}.svg` : null,
        order_id: i === 0 ? orders[0]!.id : null,
        status: i === names.length - 1 ? 0 : 1,
      })),
    ),
  );
  return rows.map((row, i) => ({ id: 2001 + i, ...row }));
}
