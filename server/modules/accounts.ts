/*
 * Defines the sample accounts and answers requests about the one that is signed in. The routes
 * take that account from the request's context, and saving preferences changes the account object
 * itself. Role names and photos aren't part of an account: they come from the world's `staff`,
 * joined by `personId`.
 */
import type { SignedInUser } from '@/core/session/types';

import type { Account, Api, World } from '../types';

/**
 * The startup message prints the first account's password as the one for everybody, so all
 * accounts must share it.
 */
export const PASSWORD = 'velmora';
/**
 * Without an argument `tema` is undefined, and JSON leaves the field out of the answer.
 */
const es = (tema?: string) => ({
  idioma: 'es' as const,
  zona_horaria: 'America/Mexico_City',
  tema,
});

/**
 * The accounts cover a finished workshop, one that needs its setup, no workshop, and staff with
 * two different roles. A space named in `workshop` or `firmPlace` must also be in `spaces`, as it
 * is for each account here.
 */
export function seed(): Account[] {
  return [
    {
      id: 11,
      email: 'marta@example.com',
      password: PASSWORD,
      name: 'Marta',
      lastname: 'Ibáñez',
      personId: 101,
      phone: '+52 (222) 555-0100',
      spaces: [1, 2],
      workshop: { workstation_id: 2, requiere_configuracion: false },
      preferences: es(),
      about: 'a member whose workshop has been busy for two years',
    },
    {
      id: 12,
      email: 'tomas@example.com',
      password: PASSWORD,
      name: 'Tomás',
      lastname: 'Rey',
      personId: 102,
      spaces: [1],
      preferences: es(),
      about: 'a member without a workshop',
    },
    {
      id: 13,
      email: 'nuria@example.com',
      password: PASSWORD,
      name: 'Nuria',
      lastname: 'Costa',
      personId: 103,
      spaces: [1, 3],
      workshop: { workstation_id: 3, requiere_configuracion: true },
      preferences: es(),
      about: 'a new owner whose workshop still needs its setup',
    },
    {
      id: 14,
      email: 'dana@example.com',
      password: PASSWORD,
      name: 'Dana',
      lastname: 'Whitfield',
      personId: 104,
      roleId: 21,
      spaces: [1, 4, 5],
      firmPlace: 4,
      preferences: { idioma: 'en', zona_horaria: 'America/Chicago' },
      about: 'staff of the firm, with admin rights',
    },
    {
      id: 15,
      email: 'owen@example.com',
      password: PASSWORD,
      name: 'Owen',
      lastname: 'Pratt',
      personId: 105,
      roleId: 7,
      spaces: [1, 4],
      firmPlace: 4,
      preferences: { idioma: 'en', zona_horaria: 'America/Chicago' },
      about: 'staff of the firm, without admin rights',
    },
  ];
}

/**
 * Joins an account with its staff entry. `role` needs both a `roleId` and a name from `staff`; if
 * either is missing it is null, while `rol_id` still carries the account's own value.
 */
export function userRecord(account: Account, { staff }: World): SignedInUser {
  const { id, name, lastname, email, roleId, personId, phone } = account;
  // Someone who isn't in `staff` has no role name or image, which the empty object turns into
  // undefined values instead of an error.
  const { role, image_path } = staff.find((person) => person.id === personId) ?? {};
  return {
    id,
    name,
    lastname,
    email,
    rol_id: roleId ?? null,
    role: roleId && role?.name ? { id: roleId, name: role.name } : null,
    person: { id: personId, name, lastname, phone: phone ?? null, image_path },
  };
}

export function paths(api: Api) {
  api.get('/user-profile', (c) =>
    c.json({ userData: userRecord(c.get('account'), c.get('world')) }),
  );
  api.get('/taller/preferencias', (c) => c.json({ data: c.get('account').preferences }));
  api.put('/taller/preferencias', (c) => {
    const { idioma, zona_horaria, tema } = c.get('body');
    // Replaces the preferences as a whole: a field that the request omits is lost, not kept. Other
    // fields in the body are ignored.
    c.get('account').preferences = { idioma, zona_horaria, tema };
    return c.json({ data: c.get('account').preferences });
  });
  // Null rather than undefined, because JSON would drop `data` from the answer altogether.
  api.get('/taller/propio', (c) => c.json({ data: c.get('account').workshop ?? null }));
}
