/*
 * Keeps the staff's personnel data in a map beside the shared staff list, and answers the admin
 * requests that list, read, create and change staff. Reads merge the two in `inFull`. Writes
 * change the person object in place, then carry the changes over to the account, the member
 * profile and the chat, which hold their own data about the same person. Each route that writes
 * asks for the super admin first.
 */
import { isEmail } from '@/core/format/email';
import { fullName } from '@/corvane/kit/format/names';
import type { TeamMember } from '@/corvane/people/team/member';

import { checkFields, isBlank, nextId, refuse, rowById } from '../answers';
import type { Books } from '../books';
import type { StaffMember } from '../books/firm-people';
import { DAY, serverTime } from '../clock';
import { listAnswer, sentFields } from '../firm-records';
import { isSuperAdmin, onlySuperAdmin } from '../rights';
import type { Api, Ctx } from '../types';
import { inChat } from './chat/people';
import { keepImage } from './images';
import { join } from './members';

/** Personnel data of a staff member, beyond what all colleagues can see. */
type StaffFile = Omit<TeamMember, keyof StaffMember>;

/**
 * Hourly pay by role name. A role that isn't listed gets 22 in `seed`.
 */
const PAY: Record<string, number> = { Administrator: 42, 'Project manager': 31.5, Upholsterer: 24 };

/** Generates the staff's personnel data, keyed by person id. */
export const seed = ({ firm }: Books) =>
  new Map(
    firm.staff.map(({ id, name, role }, i): [number, StaffFile] => [
      id,
      {
        phone: `+1312555${String(300 + i).padStart(4, '0')}`,
        hourly_pay: PAY[role!.name] ?? 22,
        instagram_link: i % 3 ? null : `instagram.com/corvane.${name!.toLowerCase()}`,
        status: 1,
        corvane_link: i % 4 ? 'active' : 'inactive',
        created_at: serverTime((900 - i) * DAY),
      },
    ]),
  );

/** A staff member with their personnel data. Only the super admin gets the hourly pay. */
function inFull(c: Ctx, { spaces, ...person }: StaffMember): TeamMember {
  const world = c.get('world');
  // The pay is taken out here so that spreading `file` below can't reveal it to colleagues.
  // Without a stored file, `status` is undefined and the person counts as inactive.
  const { hourly_pay, ...file } = world.staffFiles.get(person.id) ?? {};
  // Drops ids of unknown spaces and keeps the order, so the main space ends up as `workstation`,
  // or undefined if there is none.
  const assigned_workstations = spaces.flatMap((id) => {
    const space = world.spaces.find((one) => one.id === id);
    return space ? { id, company_name: space.company_name } : [];
  });
  // Spreading `false` adds nothing, so for everyone but the super admin the `hourly_pay` key is
  // missing rather than null. `Number` lets a status of '1' from a form count as active too.
  return {
    ...person,
    ...file,
    ...(isSuperAdmin(c) && { hourly_pay }),
    active: Number(file.status) === 1,
    workstation: assigned_workstations[0],
    assigned_workstations,
  };
}

const staffAnswer = (c: Ctx) =>
  listAnswer(c, c.get('world').staff, {
    words: ({ name, lastname, email }) => [name, lastname, email],
    shown: (person) => inFull(c, person),
  });

/**
 * Validates and saves a submitted form about a staff member, and updates their account and
 * profiles.
 */
export function storePerson(c: Ctx, person: StaffMember, sent = sentFields(c)): void {
  const world = c.get('world');
  // Whatever isn't named here goes into the personnel file, so a new field with another
  // destination has to be taken out on this line. The password is, because it belongs to the
  // account.
  const { name, lastname, email, password, rol_id, ...file } = sent;
  // Leaves out the person's own account. Otherwise, saving a form with an unchanged email would be
  // refused as taken.
  const others = world.accounts.filter(({ personId }) => personId !== person.id);
  const isTaken =
    others.some((one) => one.email === email) ||
    world.staff.some((one) => one.id !== person.id && one.email === email);
  // Runs before the first change below, because those changes are made directly on shared objects.
  // A malformed email gets the format message even if it is also taken.
  checkFields({
    name: isBlank(name) && 'The name field is required.',
    email:
      (!isEmail(String(email)) && 'The email must be a valid email address.') ||
      (isTaken && 'The email has already been taken.'),
  });
  // The id may arrive as text. A missing or unknown one finds no role, and the person keeps the
  // current one.
  const role = world.rolePermissions.find(({ id }) => id === Number(rol_id));
  Object.assign(person, { name, lastname, email });
  if (role) person.role = { id: role.id, name: role.name! };
  const before = world.staffFiles.get(person.id);
  // Later spreads win: fields that weren't sent keep their stored values, and the current time
  // serves as `created_at` only if neither the old file nor the form has one.
  world.staffFiles.set(person.id, { created_at: serverTime(), ...before, ...file });

  const account = world.accounts.find(({ personId }) => personId === person.id);
  // While a person is being created there is no account to update yet: the POST route adds it
  // after this call.
  if (account) Object.assign(account, { name, lastname, email, roleId: person.role?.id });
  // A missing or empty password leaves the current one in place.
  if (account && password) account.password = password;
  const member = world.members.find(({ person_id }) => person_id === person.id);
  if (member) member.name = fullName(name, lastname);
  tellChat(c, person);
}

/**
 * Sets the spaces (workstations) in which a staff member works. The first one is their main one.
 */
function placeAt(c: Ctx, person: StaffMember, spaces: number[]): void {
  person.spaces = spaces;
  const account = c.get('world').accounts.find(({ personId }) => personId === person.id);
  // Space 1 is added for the account only, not for the person. With [4, 5], the account gets [1,
  // 4, 5] and 4 as its `firmPlace`.
  if (account) Object.assign(account, { spaces: [1, ...spaces], firmPlace: spaces[0] });
  tellChat(c, person);
}

/**
 * Updates the person's chat entry or adds one. Call it after changing the person, since the entry
 * is built from their current fields.
 */
function tellChat(c: Ctx, person: StaffMember): void {
  const { people } = c.get('world').chat;
  const known = people.find(({ person_id }) => person_id === person.id);
  if (known) Object.assign(known, inChat(person));
  else people.push(inChat(person));
}

export function paths(api: Api) {
  api.get('/admin/admins', staffAnswer);
  api.get('/admin/admins/search', staffAnswer);
  api.get('/admin/admin/:id', (c) => {
    const { assigned_workstations, ...person } = inFull(c, rowById(c, c.get('world').staff));
    return c.json({ data: { person, assigned_workstations } });
  });

  api.post('/admin/admin', (c) => {
    onlySuperAdmin(c);
    const world = c.get('world');
    const { staff, accounts } = world;
    const { password, workstation_id } = c.get('body');
    // A password is required only here. `storePerson` accepts a form without one, which is what an
    // edit needs.
    checkFields({ password: isBlank(password) && 'The password field is required.' });
    const person: StaffMember = {
      id: nextId(staff),
      spaces: workstation_id ? [workstation_id] : [],
    };
    // Fills in the name, email and role that are read below. It comes before the push so that a
    // form that fails validation adds nobody to the list.
    storePerson(c, person);
    staff.push(person);
    const { id, name, lastname, email, role, spaces } = person;
    accounts.push({
      id: nextId(accounts),
      email: email!,
      password,
      name: name!,
      lastname: lastname ?? '',
      personId: id,
      roleId: role?.id,
      spaces: [1, ...spaces],
      firmPlace: spaces[0],
      preferences: { idioma: 'en', zona_horaria: 'America/Chicago' },
      about: 'staff of the firm',
    });
    join(world, id, fullName(name, lastname));
    return c.json({ data: { person_id: id } });
  });
  api.put('/admin/admin/:id', (c) => {
    onlySuperAdmin(c);
    const person = rowById(c, c.get('world').staff);
    storePerson(c, person);
    const { workstation_id: first } = c.get('body');
    // Moves the chosen space to the front without duplicating it: [4, 5] with 5 chosen becomes [5,
    // 4].
    if (first) placeAt(c, person, [first, ...person.spaces.filter((id) => id !== first)]);
    return c.json({ success: true });
  });

  api.post('/admin/admin/:id/workstations', (c) => {
    onlySuperAdmin(c);
    const { workstation_ids } = c.get('body');
    // An empty list is refused like a missing one, so this route can't leave anyone without a
    // space.
    if (!workstation_ids?.length) refuse(422, 'The workstation ids field is required.');
    placeAt(c, rowById(c, c.get('world').staff), workstation_ids);
    return c.json({ success: true });
  });

  api.post('/admin/update-profile-img', async (c) => {
    onlySuperAdmin(c);
    const { person_id, image } = c.get('body');
    const world = c.get('world');
    const person = world.staff.find(({ id }) => id === Number(person_id));
    const name = await keepImage(world, image);
    if (!person || !name) return refuse(422, 'The image must be a picture.');
    person.image_path = name;
    tellChat(c, person);
    return c.json({ success: true });
  });
}
