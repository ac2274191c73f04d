/*
 * Supplies people: random names for invented contacts, and the firm's fixed staff. Jobs and work
 * orders refer to staff by the ids in `STAFF`, and orders look for the role 'Project manager', so
 * changes to the table reach those records too.
 */
import type { TeamMember } from '@/corvane/records/tasks/task';

import type { Luck } from '../luck';
import { roleNamed } from './firm-roles';

const FIRST =
  'Ruth Caleb Imani Joel Priya Martin Sofia Devon Grace Hugo Lena Omar Tessa Victor Nadia Felix Carmen Elliot June Marcus Yara Simon Paula Reed'.split(
    ' ',
  );
const LAST =
  'Okafor Lindqvist Marsh Delgado Varga Hollis Tran Beckett Sorensen Nwosu Farrow Castillo Whitlock Petrov Ames Rahman Kowalski Doyle Serrano Finch'.split(
    ' ',
  );

/**
 * Draws both names independently, so the same full name can come up twice.
 */
export const personOf = (luck: Luck) => ({ name: luck.pick(FIRST), lastname: luck.pick(LAST) });

/** A staff member, with the ids of the spaces (workstations) that they belong to. */
export type StaffMember = TeamMember & { role?: { id: number; name: string }; spaces: number[] };

type Entry = [
  id: number,
  name: string,
  lastname: string,
  role: string,
  spaces: number[],
  portrait?: number,
];

/**
 * Each role must be a name in `FIRM_ROLES`, or `roleNamed` throws.
 */
const STAFF: Entry[] = [
  [104, 'Dana', 'Whitfield', 'Administrator', [4, 5], 104],
  [105, 'Owen', 'Pratt', 'Upholsterer', [4], 105],
  [201, 'Miriam', 'Castellanos', 'Sales', [4], 232],
  [202, 'Theo', 'Brandt', 'Sales', [4], 233],
  [203, 'Aisha', 'Coleman', 'Project manager', [4, 5], 234],
  [204, 'Gus', 'Novak', 'Installer', [4, 5], 235],
  [205, 'Pilar', 'Ruiz', 'Cutting room', [5], 236],
  [206, 'Walt', 'Jennings', 'Frame shop', [5]],
  [207, 'Christopher-James', 'Vandenberghe-Oyelaran', 'Quality and deliveries', [5]],
];

/**
 * The email uses the first name alone, so two people with the same one would share an address.
 * Entries without a portrait, such as 206, get no picture. `spaces` is the table's own array:
 * changing it would affect later calls.
 */
export const makeStaff = (): StaffMember[] =>
  STAFF.map(([id, name, lastname, role, spaces, portrait]) => ({
    id,
    name,
    lastname,
    email: `${name.toLowerCase()}@example.com`,
    role: roleNamed(role),
    image_path: portrait ? `persona-${portrait}.svg` : null,
    spaces,
  }));
