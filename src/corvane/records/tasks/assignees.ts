import { personName, type TeamMember } from './task';

/** A row of a workstation's staff list. Provides the roles, which other lists of people may lack. */
export type StaffRow = { person_id?: number | string | null; role_name?: string | null };

export const roleOf = ({ role, role_name }: TeamMember): string =>
  (role?.name || role_name || '').trim();

export function withRoles(people: TeamMember[], staff: StaffRow[]): TeamMember[] {
  const roles = new Map(staff.map((row) => [Number(row.person_id), row.role_name]));
  return people.map((person) => ({
    ...person,
    role_name: person.role?.name || person.role_name || roles.get(person.id) || null,
  }));
}

const names = new Intl.Collator();

/** Searches people by name, email address and role (or workstation, if they have no role). Sorted by name. */
export function matchingPeople(people: TeamMember[], search: string): TeamMember[] {
  const needle = search.trim().toLowerCase();
  return people
    .filter((person) =>
      [personName(person), roleOf(person) || person.workstation_name, person.email].some((text) =>
        (text ?? '').toLowerCase().includes(needle),
      ),
    )
    .sort((a, b) => names.compare(personName(a), personName(b)));
}
