/*
 * Generates the firm's vendors from a fixed table, adding contacts with random names. Contact
 * details such as web and email addresses are derived from the vendor's name and position.
 * Materials look vendors up by name, so a new name here must be repeated in `WARES`.
 */
import type { Vendor } from '@/corvane/production/vendors/vendor';

import { DAY, serverTime } from '../clock';
import { luckOf } from '../luck';
import { personOf } from './firm-people';

/** A stored vendor. Their materials and comments are looked up for each response. */
export type FirmVendor = Omit<Vendor, 'inventory' | 'comments' | 'workstation'> & { id: number };

/**
 * The first six vendors supply the materials, and just these get contacts. Positions also set the
 * ids and phone numbers, so add new vendors at the end.
 */
const VENDORS: [name: string, street: string, city: string, zip: string, terms: string][] = [
  [
    'Prairie Foam',
    '2210 S Western Ave',
    'Chicago',
    '60608',
    'Foam and batting, cut to size.\nNet 30. Free delivery from $400.',
  ],
  ['Kinzie Lumber Yard', '1845 W Kinzie St', 'Chicago', '60622', 'Plywood and frames. Net 30.'],
  ['Cicero Thread & Zipper', '5020 W Cermak Rd', 'Cicero', '60804', ''],
  [
    'Great Lakes Vinyl',
    '900 Dock Street',
    'Hammond',
    '46320',
    'Rolls of 30 yards. Net 30, 2% off within ten days.',
  ],
  ['Halsted Hardware Supply', '3318 S Halsted St', 'Chicago', '60608', 'Cash and carry.'],
  [
    'Hendrickson & Daughters Commercial Upholstery Fabrics',
    '77 E Randolph St',
    'Chicago',
    '60601',
    'Samples within two days.',
  ],
  ['Pulaski Property Management', '4100 N Pulaski Rd', 'Chicago', '60641', ''],
  ['Lakeshore Power', '', 'Chicago', '', ''],
  ['Midway Fleet', '5700 S Cicero Ave', 'Chicago', '60638', 'The van goes back in March.'],
];

/** Generates the vendors that the firm buys from. */
export function makeVendors(): FirmVendor[] {
  const luck = luckOf('vendors');
  return VENDORS.map(([name, street, city, zipcode, description], i): FirmVendor => {
    // Joins the first two words of the name; the split drops signs such as '&'. 'Cicero Thread &
    // Zipper' starts with `cicero-thread`.
    const site = `${name.toLowerCase().split(/\W+/).slice(0, 2).join('-')}.example.com`;
    // Contact ids leave ten per vendor, so the third vendor has 21 and perhaps 22. A second
    // contact has no phone.
    const contacts = Array.from({ length: i < 6 ? luck.whole(1, 2) : 0 }, (_, n) => {
      const person = personOf(luck);
      return {
        id: i * 10 + n + 1,
        name: `${person.name} ${person.lastname}`,
        email: `${person.name.toLowerCase()}@${site}`,
        phone: n === 0 ? `+1312555${3100 + i}` : null,
      };
    });
    // Several fields depend on an exact name or city. Renaming 'Midway Fleet', for example, would
    // silently turn its status from 0 to 1.
    return {
      ...{ id: i + 1, name, street, city, zipcode, description, contacts },
      state: city === 'Hammond' ? 'IN' : 'IL',
      country: 'USA',
      address: name === 'Great Lakes Vinyl' ? 'Loading dock at the back, until 3 PM' : null,
      email: `orders@${site}`,
      phone: name === 'Lakeshore Power' ? '' : `+1312555${3000 + i}`,
      other: '',
      website: `https://${site}`,
      instagram_link: i === 5 ? 'https://instagram.com/hendrickson.example' : null,
      status: name === 'Midway Fleet' ? 0 : 1,
      created_at: serverTime((400 - i * 20) * DAY),
      updated_at: serverTime((i + 1) * 6 * DAY),
    };
  });
}
