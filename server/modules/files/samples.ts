/*
 * Builds the sample folders and files, and declares the row types that the other file modules work
 * with. Two local helpers append to two arrays, and the rest is mostly calls to them. Order
 * matters: a folder has to exist before its files, because a file takes its workstation from it,
 * and the customers' folders have to exist before the orders look for them by name. Ids follow
 * from the arrays' lengths, so a call inserted early shifts the ids after it.
 */
import type { FileEntry } from '@/corvane/records/files/file-records';

import type { Books } from '../../books';
import { DAY, serverTime } from '../../clock';
import { KINDS, type FileContent, type Recipe } from '../../file-content';
import { luckOf } from '../../luck';
import { seed as seedPlaces } from '../places';

export type StoredFolder = {
  id: number;
  name: string;
  /**
   * Null at the top level. `wayTo` follows this link upwards until it meets null, so folders must
   * never form a loop.
   */
  parent_id: number | null;
  workstation_id: number;
  /**
   * Marks this folder alone. `isReachable` checks the ancestors too, so files below a trashed
   * folder drop out of `currentFiles` without a flag of their own.
   */
  trashed: boolean;
};

export type StoredFile = Required<
  Pick<FileEntry, 'name_file' | 'original_name' | 'name_strong' | 'mime_type' | 'type_file'>
> & {
  id: number;
  folder_id: number | null;
  workstation_id: number;
  is_starred: boolean;
  trashed: boolean;
  /**
   * Compared as text when files are sorted, so all rows need the same date format.
   */
  created_at: string;
  updated_at: string;
  /** The record that the file was added to, such as a customer. */
  linkedTo?: { type: string; id: number };
  /**
   * Ids from the list in `tags.ts`. A missing list counts as an empty one.
   */
  tags?: number[];
  /**
   * `fileRecord` works out the size from this and leaves the content itself out of the record.
   */
  content: FileContent;
};

const STORE = 4;
const FACTORY = 5;

/** Sample photos of a job: their title, and the kind of generated picture. */
const VIEWS = [
  ['Booth front', 'reservado'],
  ['Cloth samples', 'telas'],
  ['Bench', 'banco'],
  ['Seams', 'costura'],
  ['Tufted back', 'capitone'],
  ['Frame', 'armazon'],
  ['Bar stools', 'taburete'],
  ['Chairs', 'silla'],
] as const;

const CARE = [
  'Wipe vinyl with a soft cloth, warm water and a little mild soap. Dry it at once.',
  'Vacuum seams and tufts every week with the soft brush.',
  'Keep bleach, alcohol and furniture polish away from the seats.',
  'Tighten the legs of stools and chairs twice a year.',
];

/** Generates the firm's files: a folder with subfolders for each customer, and shared documents. */
export function makeSamples({ firm }: Books) {
  const folders: StoredFolder[] = [];
  const files: StoredFile[] = [];

  const folder = (name: string, parent_id: number | null = null, workstation_id = STORE) => {
    // Nothing is removed while the samples are made, so the length gives a free id: 301, then 302.
    const id = 301 + folders.length;
    folders.push({ id, name, parent_id, workstation_id, trashed: false });
    return id;
  };
  const file = (name: string, folder_id: number | null, age: number, content: Recipe) => {
    const id = 7001 + files.length;
    const [type_file, mime_type] = KINDS[content.kind];
    const name_file = `${name}.${type_file}`;
    // The id in `name_strong` keeps URLs apart when titles repeat: every customer has a "Booth
    // front 1", and the first one starts with `7001-booth-front-1`. A file without a folder goes
    // to the store's workstation.
    const stored: StoredFile = {
      id,
      name_file,
      original_name: name_file,
      name_strong: `${id}-${name.toLowerCase().replace(/[^a-z0-9]+/g, '-')}.${type_file}`,
      mime_type,
      type_file,
      folder_id,
      workstation_id: folders.find((one) => one.id === folder_id)?.workstation_id ?? STORE,
      is_starred: false,
      trashed: false,
      created_at: serverTime(age * DAY),
      updated_at: serverTime(age * DAY),
      content,
    };
    files.push(stored);
    return stored;
  };

  const customers = folder('Customers');
  seedPlaces().forEach(({ google_business_name }, i) => {
    const customer = google_business_name!;
    const luck = luckOf(customer);
    const own = folder(customer, customers);
    const photos = folder('Photos', own);
    // In days: 2 for the first customer, 11 for the second.
    const age = i * 9 + 2;
    // A customer's first contact has the same id as the customer.
    const linkedTo = { type: 'person', id: i + 1 };
    for (let number = 0; number < luck.whole(18, 30); number++) {
      const [view, kind] = VIEWS[number % VIEWS.length]!;
      // The titles repeat after eight photos, with the next number: photo 0 is "Booth front 1",
      // photo 8 is "Booth front 2".
      const name = `${view} ${Math.floor(number / VIEWS.length) + 1}`;
      const picture = `${kind}-${i * 31 + number}-3x2.svg`;
      // Each photo is an eighth of a day, or three hours, older than the one before it.
      const photo = file(name, photos, age + number / 8, { kind: 'picture', name: picture });
      // Only the first four photos are linked, so a list of the contact's files is shorter than
      // the folder's.
      if (number < 4) photo.linkedTo = linkedTo;
    }
    // `file` returns the same object that it stored, so a field set afterwards changes the stored
    // row.
    file('Booth as agreed', own, age + 3, { kind: 'model' }).linkedTo = linkedTo;
    const survey = file(`Site survey - ${customer}`, own, age + 6, {
      kind: 'pdf',
      title: `Site survey: ${customer}`,
      lines: [
        `Wall length ${luck.whole(14, 32)} ft, ceiling ${luck.whole(9, 13)} ft.`,
        `Room for ${luck.whole(6, 16)} booths and ${luck.whole(4, 12)} bar stools.`,
        'Deliveries through the back door, before 10 in the morning.',
      ],
    });
    survey.linkedTo = linkedTo;
  });

  file('Delivery windows', customers, 5, {
    kind: 'pdf',
    title: 'Delivery windows',
    lines: ['Restaurants: 7 to 10 in the morning.', 'Hotels: 1 to 4 in the afternoon.'],
  });

  const showroom = folder('Showroom');
  for (let number = 1; number <= 64; number++) {
    // Counting starts at 1, so the first photo shows "Cloth samples", and number 64 wraps round to
    // "Booth front".
    const [view, kind] = VIEWS[number % VIEWS.length]!;
    const picture = `${kind}-${600 + number}-3x2.svg`;
    const name = `${view} - showroom ${String(number).padStart(2, '0')}`;
    file(name, showroom, 20 + number, { kind: 'picture', name: picture });
  }
  // A folder name with characters that have to be encoded in URLs.
  const spare = folder('Job #4 / spare parts');
  file('Table legs', spare, 8, { kind: 'picture', name: 'armazon-905-3x2.svg' });

  file('Care instructions', null, 0.1, { kind: 'pdf', title: 'Care instructions', lines: CARE });
  file('Double booth', null, 0.3, { kind: 'model' }).is_starred = true;
  file('Scanned bench', null, 0.8, { kind: 'scan' });
  file('Making a booth', null, 1.2, { kind: 'video' });
  for (const [i, name] of ['Storefront', 'Team day', 'New velvet colors'].entries()) {
    const picture = ['reservado-901', 'mesa-902', 'telas-903'][i];
    file(name, null, 2 + i, { kind: 'picture', name: `${picture}-3x2.svg` });
  }
  file('Old price list', null, 90, {
    kind: 'pdf',
    title: 'Price list',
    lines: ['Single booth $685', 'Double booth $1,240', 'Bar stool $210'],
  }).trashed = true;

  // The file below gets the factory's workstation through this folder.
  const cutting = folder('Cutting plans', null, FACTORY);
  file('Foam cutting', cutting, 4, {
    kind: 'pdf',
    title: 'Foam cutting',
    lines: ['Seats: 4 in, density 2.8.', 'Backs: 2 in, density 1.8.'],
  });

  for (const { id, company_id, design_started_at } of firm.orders.slice(0, 40)) {
    const customer = firm.companies.find((company) => company.id === company_id)!.name!;
    // Customers without a folder of their own get their drawings in the shared "Customers" folder.
    const own = folders.find(({ name }) => name === customer)?.id ?? customers;
    const drawing = file(`Drawing ${id}`, own, 0, {
      kind: 'pdf',
      title: `Shop drawing: order #${id}`,
      lines: [`For ${customer}.`, 'Seats 18 in high and 20 in deep, backs 42 in.'],
    });
    const samples = file(`Cloth ${id}`, own, 0, {
      kind: 'picture',
      name: `telas-${id}-3x2.svg`,
    });
    // The age of 0 given above is only provisional: both files take the date on which the order's
    // design started.
    for (const one of [drawing, samples]) {
      const created_at = design_started_at!;
      Object.assign(one, { created_at, updated_at: created_at, linkedTo: { type: 'order', id } });
    }
  }

  return { folders, files };
}
